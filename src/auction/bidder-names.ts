import type { Bilingual } from "../lib/sentence";

/** The anonymous name of a bidder for other members, such as "a***z". */
export const maskBidderId = (id: string): string =>
  id.length > 2 ? `${id[0]}***${id.at(-1)}` : "***";

/** The name that lets a seller distinguish bidders, such as "Bidder AB***YZ". */
export function bidderLabelForSeller(id: string): Bilingual {
  const letters = `${id.slice(0, 2).toUpperCase()}***${id.slice(-2).toUpperCase()}`;
  return { en: `Bidder ${letters}`, bn: `বিডার ${letters}` };
}
