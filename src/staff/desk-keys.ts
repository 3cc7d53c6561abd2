/** The areas of staff work, in the order in which they are offered. */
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
