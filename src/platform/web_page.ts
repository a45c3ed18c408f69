/** Only a complete web address can be opened. */
export async function canOpen(address: string): Promise<boolean> {
  try {
    return /^https?:$/.test(new URL(address).protocol);
  } catch {
    return false;
  }
}

/** Opens a page beside the game; the page learns nothing of the game. */
export async function openPage(address: string): Promise<void> {
  window.open(address, '_blank', 'noopener,noreferrer');
}
