/** Where in that folder the database keeps its files. */
export const databaseFolder = '.opfs-sahpool';

/**
 * The folder for the game's files; none where the browser keeps no files, as in some private windows and on pages
 * without https. Fails when the browser keeps files but not now, as on a full phone.
 */
export async function openFolder(): Promise<FileSystemDirectoryHandle | undefined> {
  if (!navigator.storage?.getDirectory) return undefined;
  try {
    return await navigator.storage.getDirectory();
  } catch (failure) {
    if (isRefusal(failure as Error)) return undefined;
    throw failure;
  }
}

/** With "UnknownError" Safari refuses in a private window; in Firefox it is a failure that may pass. */
function isRefusal({ name }: Error): boolean {
  const isSafari = /AppleWebKit(?!.*Chrome)/.test(navigator.userAgent);
  return name === 'SecurityError' || (isSafari && name === 'UnknownError');
}
