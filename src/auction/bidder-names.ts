/** The anonymous name of a bidder for other members, such as "a***z". */
export const maskBidderId = (id: string): string =>
  id.length > 2 ? `${id[0]}***${id.at(-1)}` : "***";

/** The name that lets a seller distinguish bidders, such as "Bidder AB***YZ". */
export const bidderLabelForSeller = (id: string): string =>
  `Bidder ${id.slice(0, 2).toUpperCase()}***${id.slice(-2).toUpperCase()}`;
