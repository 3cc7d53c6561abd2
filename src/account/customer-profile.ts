/*
 * Defines the four text fields of a stored delivery profile, derives their type from that
 * definition, and tells whether a profile is filled in.
 */
import { type ReadBy, record, text } from "../lib/record-table";

/** The delivery details for the older checkout pages, `customerProfiles/{uid}`. */
export const CUSTOMER_PROFILE = record({
  name: text(),
  phone: text(),
  address: text(),
  city: text(),
});

export type CustomerProfile = ReadBy<typeof CUSTOMER_PROFILE>;

/**
 * Null counts as incomplete, and so does a part with only spaces: a city of "  " is trimmed to ""
 * and fails.
 */
export const isCustomerProfileComplete = (profile: CustomerProfile | null): boolean =>
  profile !== null &&
  [profile.name, profile.phone, profile.address, profile.city].every((part) => part.trim() !== "");
