/** Characters from 0–9 and a–z, for names that nobody else may hit upon. */
export const randomCharacters = (count: number): string =>
  Array.from(crypto.getRandomValues(new Uint8Array(count)), (byte) =>
    (byte % 36).toString(36),
  ).join("");
