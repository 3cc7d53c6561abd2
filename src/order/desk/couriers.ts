/** Needs no tracking number. */
export const HAND_DELIVERY = "Zemora hand delivery";

/**
 * The constant keeps this entry identical to the value used in comparisons.
 */
export const BOARD_COURIERS = [
  "Steadfast",
  "Pathao",
  "RedX",
  "Sundarban Courier",
  "SA Paribahan",
  "eCourier",
  "Paperfly",
  HAND_DELIVERY,
  "Other",
] as const;
