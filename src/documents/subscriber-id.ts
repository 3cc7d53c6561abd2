const LONGEST_ADDRESS = 200;

/** The record of an e-mail address, `subscribers/{id}`; null for a text that can't be an address. */
export function subscriberId(email: string): string | null {
  const id = email.trim().toLowerCase();
  // The database keeps names in double underscores for itself.
  const isName = id.length <= LONGEST_ADDRESS && !/^__.*__$/.test(id);
  return isName && /^[^\s/]+@[^\s/]+$/.test(id) ? id : null;
}
