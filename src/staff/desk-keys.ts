/** Areas of staff work, in display order. */
export const DESK_KEYS = [
  "all",
  "japan",
  "orders",
  "customers",
  "catalog",
  "money",
  "settings",
] as const;

export type DeskKey = (typeof DESK_KEYS)[number];
