// A browser has no review dialog of its own; the listing in a store opens as a page.
import { openPage } from './web_page';

export const isAvailable = async (): Promise<boolean> => false;

export async function requestReview(): Promise<void> {
  throw new Error('No review dialog');
}

/** Opens the listing whose address the build was given. */
export async function openStoreListing(): Promise<void> {
  const listing = import.meta.env.VITE_STORE_LISTING;
  if (!listing) throw new Error('No store listing');
  await openPage(listing);
}
