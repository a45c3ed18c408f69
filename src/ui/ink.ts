/** The drop that spreads from a touch, on every element with the class "ink". */
addEventListener('pointerdown', ({ target, clientX, clientY }) => {
  const host = target instanceof Element && target.closest<HTMLElement>('.ink:not([aria-disabled="true"])');
  if (!host || matchMedia('(prefers-reduced-motion)').matches) return;
  const box = host.getBoundingClientRect();
  // Twice the diagonal, since a touch in one corner is a whole diagonal away from the opposite
  // one: 30 by 40 gives 100.
  const size = 2 * Math.hypot(box.width, box.height);
  const drop = document.createElement('span');
  drop.className = 'drop';
  drop.style.cssText = `left:${clientX - box.left}px;top:${clientY - box.top}px;width:${size}px;height:${size}px`;
  host.append(drop);
  const spread = [
    { scale: 0, opacity: 0.2 },
    { scale: 1, opacity: 0 },
  ];
  // Each touch adds a drop of its own, which must go at the end or they would pile up in the host.
  drop.animate(spread, { duration: 500, easing: 'ease-out' }).onfinish = () => drop.remove();
});
