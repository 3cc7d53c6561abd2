/** "a***z": how a bidder is shown to others. */
export const maskBidderId = (id: string): string =>
  id.length > 2 ? `${id[0]}***${id.at(-1)}` : "***";

/** "Bidder AB***YZ": how the seller tells bidders apart. */
export const bidderLabelForSeller = (id: string): string =>
  `Bidder ${id.slice(0, 2).toUpperCase()}***${id.slice(-2).toUpperCase()}`;
