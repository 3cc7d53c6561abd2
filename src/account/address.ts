import { flag, type ReadBy, record, text, time } from "../lib/record-table";
import { newestFirst } from "../lib/time";

const line = text(500);

/** A customer's delivery address in Bangladesh, `v4Addresses/{id}`. */
export const ADDRESS = record({
  userId: text(),
  /** The customer's own name for the address, such as "Home". */
  label: line,
  recipientName: line,
  phone: line,
  street: line,
  area: line,
  district: line,
  postalCode: line,
  isDefault: flag,
  createdAt: time,
});

export type DeliveryAddress = ReadBy<typeof ADDRESS> & { id: string };

/** Sorts the default address first, then the newest. */
export const defaultFirst = (a: DeliveryAddress, b: DeliveryAddress): number =>
  Number(b.isDefault) - Number(a.isDefault) || newestFirst(a, b);

/** Such as "House 12, Road 5, Dhanmondi, Dhaka, 1205". */
export const addressLine = ({
  street,
  area,
  district,
  postalCode,
}: Pick<DeliveryAddress, "street" | "area" | "district" | "postalCode">): string =>
  [street, area, district, postalCode].filter((part) => part.trim()).join(", ");

/**
 * Keeps only the first default of the sorted addresses, because two tabs may have stored one at
 * the same time.
 */
export const withOneDefault = (addresses: readonly DeliveryAddress[]): DeliveryAddress[] =>
  addresses.map((address, at) =>
    at > 0 && address.isDefault ? { ...address, isDefault: false } : address,
  );
