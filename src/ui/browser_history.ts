// The browser's history follows the stack of routes, so that the phone's back action closes the topmost.
//
// It holds an entry for every open route, for the back action to take. Spare ones do no harm until the last route has
// left; then they must go, so that the next back action leaves the app.
import { closeFrom, followRoutes, isScreenLeaving, openRoutes, routes } from './routes';

/** The number of the entry that the page stands on; an entry keeps its number as its state. */
let entry: number = history.state ?? 0;
/** The number of the last entry that the page has made or met: up to there it can go forward. */
let lastEntry = entry;
let lookAgain: ReturnType<typeof setTimeout> | undefined;

function followStack() {
  clearTimeout(lookAgain);
  const wanted = openRoutes().length;
  // Where entries lie ahead they are used again: the back action passes over what was added without a touch,
  // such as the next stage of a round after the back action itself, and would leave the app.
  const reached = Math.min(wanted, lastEntry);
  if (entry < reached) {
    history.go(reached - entry);
    // Pressed meanwhile, the back action calls the way forward off, and no event tells.
    lookAgain = setTimeout(() => {
      if ((history.state ?? 0) < reached) followStack();
    }, 1000);
    return;
  }
  while (entry < wanted) history.pushState(++entry, '');
  lastEntry = Math.max(lastEntry, entry);
  if (routes().length > 0 || entry === 0) return;
  history.go(-entry);
  entry = 0; // at once: to arrive there, however late, is no back action
}

// Another page that is opened in this one's place takes the place of the entries ahead.
addEventListener('pagehide', () => {
  lastEntry = entry;
});

addEventListener('popstate', ({ state }) => {
  const isBack = (state ?? 0) < entry;
  entry = state ?? 0;
  // Pressed twice, the back action closes one screen; the entry that it has left is taken again.
  if (isBack && !isScreenLeaving()) closeFrom(openRoutes().length - 1);
  else followStack();
});

followRoutes(followStack);
followStack();
