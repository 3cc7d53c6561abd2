import {
  collection,
  doc,
  getDocsFromServer,
  serverTimestamp,
  updateDoc,
  writeBatch,
} from "firebase/firestore";
import { db } from "../platform/handles";
import { type DeliveryAddress, defaultFirst } from "./address";
import { ADDRESSES, addressesOf, readAddress } from "./live-addresses";

/** What a customer types. */
export type DeliveryAddressInput = Pick<
  DeliveryAddress,
  "label" | "recipientName" | "phone" | "district" | "area" | "street"
> & { postalCode?: string };

export type AddressResult = { ok: true } | { ok: false; reason: string };

/** Refuses without a connection: the platform would keep the write and repeat it later. */
const storedAddresses = async (userId: string): Promise<DeliveryAddress[]> =>
  (await getDocsFromServer(addressesOf(userId))).docs.map(readAddress).sort(defaultFirst);

const fieldsOf = (input: DeliveryAddressInput) => ({
  label: input.label.trim(),
  recipientName: input.recipientName.trim(),
  phone: input.phone.trim(),
  district: input.district.trim(),
  area: input.area.trim(),
  street: input.street.trim(),
});

async function attempt<T>(
  operation: string,
  reason: string,
  work: () => Promise<T>,
): Promise<({ ok: true } & T) | { ok: false; reason: string }> {
  try {
    return { ok: true, ...(await work()) };
  } catch (error) {
    console.error(`[v4 addresses] ${operation} failed:`, error);
    return { ok: false, reason };
  }
}

const NOT_SAVED = "Could not save this address. Refresh and try again.";

/** Saves a new address, the first one as the customer's default. */
export const addV4Address = (userId: string, input: DeliveryAddressInput) =>
  attempt("addV4Address", NOT_SAVED, async () => {
    const others = await storedAddresses(userId);
    const reference = doc(collection(db, ADDRESSES));
    const postalCode = input.postalCode?.trim();
    const batch = writeBatch(db);
    batch.set(reference, {
      id: reference.id,
      userId,
      ...fieldsOf(input),
      ...(postalCode && { postalCode }),
      isDefault: others.length === 0,
      createdAt: serverTimestamp(),
      updatedAt: serverTimestamp(),
    });
    await batch.commit();
    return { id: reference.id };
  });

export const updateV4Address = (id: string, input: DeliveryAddressInput): Promise<AddressResult> =>
  attempt("updateV4Address", NOT_SAVED, () =>
    updateDoc(doc(db, ADDRESSES, id), {
      ...fieldsOf(input),
      postalCode: input.postalCode?.trim() ?? "",
      updatedAt: serverTimestamp(),
    }).then(() => ({})),
  );

/** Removes an address. Without the default one, the newest of the others takes its place. */
export const deleteV4Address = (userId: string, id: string): Promise<AddressResult> =>
  attempt("deleteV4Address", "Could not remove this address. Refresh and try again.", async () => {
    const [next] = (await storedAddresses(userId)).filter((address) => address.id !== id);
    const batch = writeBatch(db);
    batch.delete(doc(db, ADDRESSES, id));
    if (next && !next.isDefault) {
      batch.update(doc(db, ADDRESSES, next.id), {
        isDefault: true,
        updatedAt: serverTimestamp(),
      });
    }
    await batch.commit();
    return {};
  });

export const setV4DefaultAddress = (userId: string, id: string): Promise<AddressResult> =>
  attempt(
    "setV4DefaultAddress",
    "Could not update your default address. Refresh and try again.",
    async () => {
      const batch = writeBatch(db);
      for (const address of await storedAddresses(userId)) {
        const isDefault = address.id === id;
        if (address.isDefault === isDefault) continue;
        batch.update(doc(db, ADDRESSES, address.id), { isDefault, updatedAt: serverTimestamp() });
      }
      await batch.commit();
      return {};
    },
  );
