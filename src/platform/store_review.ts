import { openPage } from './web_page';

/** Whether a dialog can be shown that asks for a review; no browser has one. */
export const isAvailable = async (): Promise<boolean> => false;

export async function requestReview(): Promise<void> {
  throw new Error('No review dialog');
}

/** Opens the game's page in the store, whose address the build was given. */
export async function openStoreListing(): Promise<void> {
  const listing = import.meta.env.VITE_STORE_LISTING;
  if (!listing) throw new Error('No store listing');
  await openPage(listing);
}
