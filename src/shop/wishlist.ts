/*
 * Keeps the list of saved items, as pairs of service and id, in an account list that reads and
 * stores it. Changes go through `wishlist.change`, which takes a function from the old entries to
 * the new ones. An entry is the same as another when both service and id match.
 */
import { SERVICE_KINDS, type ServiceKind } from "../base/services";
import { asRecord, asText } from "../lib/records";
import { createAccountList } from "../platform/account-list";

export type WishlistEntry = {
  service: ServiceKind;
  /** The id of a shop product or a sample product from Japan, or an auction lot's reference. */
  id: string;
};

/**
 * Checks a stored value of unknown shape. An unknown service or an id without text gives null
 * rather than a half-filled entry.
 */
function readEntry(stored: unknown): WishlistEntry | null {
  const { service, id } = asRecord(stored);
  const known = SERVICE_KINDS.find((kind) => kind === service);
  return known && asText(id) ? { service: known, id: asText(id) } : null;
}

const wishlist = createAccountList<WishlistEntry>({
  collection: "v4Wishlists",
  field: "items",
  read: readEntry,
  // The service is part of the key, so "shop/kettle" and "proxy/kettle" are two entries.
  keyOf: ({ service, id }) => `${service}/${id}`,
  tag: "[v4 wishlist]",
});

export const getWishlist = wishlist.get;

export const useWishlist = wishlist.useList;

export const isInWishlist = (
  entries: readonly WishlistEntry[],
  service: ServiceKind,
  id: string,
): boolean => entries.some((entry) => entry.service === service && entry.id === id);

/**
 * Returns the same array when the entry is already there, so that adding twice makes no duplicate.
 */
export const addToWishlist = (service: ServiceKind, id: string): void =>
  wishlist.change((entries) =>
    isInWishlist(entries, service, id) ? entries : [...entries, { service, id }],
  );

/**
 * An entry stays if either part differs; one with the same id in another service is kept.
 */
export const removeFromWishlist = (service: ServiceKind, id: string): void =>
  wishlist.change((entries) =>
    entries.filter((entry) => entry.service !== service || entry.id !== id),
  );

export const toggleWishlist = (service: ServiceKind, id: string): void =>
  isInWishlist(wishlist.get(), service, id)
    ? removeFromWishlist(service, id)
    : addToWishlist(service, id);

export const clearWishlist = (): void => wishlist.change(() => []);

export function wishlistCountsByService(
  entries: readonly WishlistEntry[] = getWishlist(),
): Record<ServiceKind, number> {
  // Starts at 0 for each service, so one without entries is still in the result: two proxy entries
  // give 2, 0 and 0.
  const counts = { proxy: 0, auction: 0, shop: 0 };
  for (const { service } of entries) counts[service]++;
  return counts;
}
