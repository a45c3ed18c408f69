/**
 * The mark of a file's content. The build notes it for every file, and the service worker keeps no file without its mark.
 * The ends of lines don't count: a server may have changed them.
 */
export async function markOf(content: Uint8Array<ArrayBuffer>): Promise<string> {
  const digest = await crypto.subtle.digest(
    'SHA-256',
    content.filter((byte) => byte !== 13),
  );
  return Array.from(new Uint8Array(digest, 0, 8), (byte) => byte.toString(16).padStart(2, '0')).join('');
}
