/** A write that changed no row has failed as well; there are no words for why. */
export async function mustChange(write: Promise<boolean>): Promise<void> {
  if (!(await write)) throw new Error();
}
