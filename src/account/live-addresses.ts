import { collection, type QueryDocumentSnapshot, query, where } from "firebase/firestore";
import { asText } from "../lib/records";
import { newestFirst, toMillis } from "../lib/time";
import { db } from "../platform/handles";
import { useLiveQuery } from "../platform/live";

export const ADDRESSES = "v4Addresses";

/** Where a customer in Bangladesh has parcels sent, `v4Addresses/{id}`. */
export type DeliveryAddress = {
  id: string;
  userId: string;
  /** The customer's own name for it, such as "Home". */
  label: string;
  recipientName: string;
  phone: string;
  street: string;
  area: string;
  district: string;
  postalCode: string;
  isDefault: boolean;
  /** Milliseconds; 0 until the server's time has come back. */
  createdAt: number;
};

export function readAddress(document: QueryDocumentSnapshot): DeliveryAddress {
  const data = document.data();
  return {
    id: document.id,
    userId: asText(data.userId),
    label: asText(data.label),
    recipientName: asText(data.recipientName),
    phone: asText(data.phone),
    street: asText(data.street),
    area: asText(data.area),
    district: asText(data.district),
    postalCode: asText(data.postalCode),
    isDefault: data.isDefault === true,
    createdAt: toMillis(data.createdAt),
  };
}

/** The default address first, then the newest. */
export const defaultFirst = (a: DeliveryAddress, b: DeliveryAddress): number =>
  Number(b.isDefault) - Number(a.isDefault) || newestFirst(a, b);

export const addressesOf = (userId: string) =>
  query(collection(db, ADDRESSES), where("userId", "==", userId));

export function useV4Addresses(userId: string | null | undefined): {
  addresses: DeliveryAddress[];
  loading: boolean;
} {
  const { rows, loading } = useLiveQuery(userId && addressesOf(userId), readAddress, {
    tag: "[v4 addresses] useV4Addresses failed:",
    sort: defaultFirst,
  });
  return { addresses: rows, loading };
}

/** "House 12, Road 5, Dhanmondi, Dhaka, 1205" */
export const addressLine = ({
  street,
  area,
  district,
  postalCode,
}: Pick<DeliveryAddress, "street" | "area" | "district" | "postalCode">): string =>
  [street, area, district, postalCode].filter((part) => part.trim()).join(", ");
