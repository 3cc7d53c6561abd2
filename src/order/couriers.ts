import { OFFICE_AREA } from "../platform/operator";

/** Needs no tracking number. */
export const HAND_DELIVERY = "Zemora hand delivery";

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

/** Couriers that deliver parcels from Japan within Bangladesh. */
export const LAST_MILE_COURIERS: readonly string[] = [
  "Pathao",
  "Steadfast",
  "RedX",
  "Sundarban Courier",
  "SA Paribahan",
  `Office pickup (${OFFICE_AREA.en})`,
  HAND_DELIVERY,
];

/** False for parcels that are picked up at the office or delivered by the team. */
export const needsTrackingNumber = (courier: string): boolean =>
  !/office pickup|hand delivery/i.test(courier);
