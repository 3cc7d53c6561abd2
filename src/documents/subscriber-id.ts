const LONGEST_ADDRESS = 200;

/**
 * Returns the id of an e-mail address's record, `subscribers/{id}`; null for an invalid address.
 */
export function subscriberId(email: string): string | null {
  const id = email.trim().toLowerCase();
  // The database reserves ids that begin and end with two underscores.
  const isName = id.length <= LONGEST_ADDRESS && !/^__.*__$/.test(id);
  return isName && /^[^\s/]+@[^\s/]+$/.test(id) ? id : null;
}
