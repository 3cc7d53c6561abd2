/*
 * Adds, changes and deletes a customer's addresses and moves the default mark between them.
 * Adding, deleting and switching the default first read the stored addresses, since the mark
 * depends on the others; an update does not touch the mark and goes through `saveEdit`. The work
 * runs inside `attempt` with a tag and a fallback message, and callers receive a `Result`.
 */
import { collection, doc, getDocsFromServer, serverTimestamp } from "firebase/firestore";
import { latinDigits } from "../lib/numbers";
import type { Edit } from "../lib/record-edit";
import { attempt, type Result } from "../lib/result";
import type { Sentence } from "../lib/sentence";
import { db } from "../platform/handles";
import { saveEdit } from "../platform/save-edit";
import { setNow, writeNow } from "../platform/write-now";
import { type DeliveryAddress, defaultFirst } from "./address";
import { ADDRESSES, addressesOf, toAddress } from "./live-addresses";

/** The fields that a customer enters. */
export type DeliveryAddressInput = Pick<
  DeliveryAddress,
  "label" | "recipientName" | "phone" | "district" | "area" | "street" | "postalCode"
>;

/**
 * Asks the server and not the local cache, so without a connection it rejects instead of deciding
 * on old data. `deleteV4Address` depends on the order.
 */
const storedAddresses = async (userId: string): Promise<DeliveryAddress[]> =>
  (await getDocsFromServer(addressesOf(userId))).docs.map(toAddress).sort(defaultFirst);

/**
 * Leaves out `postalCode`, which `addV4Address` stores only if something remains after trimming.
 */
const fieldsOf = (input: DeliveryAddressInput) => ({
  label: input.label.trim(),
  recipientName: input.recipientName.trim(),
  phone: latinDigits(input.phone).trim(),
  district: input.district.trim(),
  area: input.area.trim(),
  street: input.street.trim(),
});

const NOT_SAVED = {
  en: "Could not save this address. Refresh and try again.",
  bn: "ঠিকানাটি সেভ হয়নি। পেজটি রিফ্রেশ করে আবার চেষ্টা করুন।",
};

const failing = (operation: string, fallback: Sentence) => ({
  tag: `[v4 addresses] ${operation} failed:`,
  fallback,
});

/** Creates an id before the address is saved. */
export const newAddressId = (): string => doc(collection(db, ADDRESSES)).id;

/**
 * Saves a new address and returns its id. The first address becomes the default. Sending the same
 * `id` again, after a lost answer, replaces the address instead of adding a second one.
 */
export const addV4Address = (
  userId: string,
  input: DeliveryAddressInput,
  id: string = newAddressId(),
): Promise<Result<string>> =>
  attempt(
    async () => {
      const others = await storedAddresses(userId);
      const postalCode = input.postalCode.trim();
      // `every` is true for an empty list, so the first address becomes the default. It is also
      // true if the one stored address has this same id, so repeating the first save keeps the
      // mark. With another address present it is false.
      await setNow(doc(db, ADDRESSES, id), {
        id,
        userId,
        ...fieldsOf(input),
        ...(postalCode && { postalCode }),
        isDefault: others.every((other) => other.id === id),
        createdAt: serverTimestamp(),
        updatedAt: serverTimestamp(),
      });
      return id;
    },
    failing("addV4Address", NOT_SAVED),
  );

export const updateV4Address = (
  id: string,
  edit: Edit<DeliveryAddressInput>,
): Promise<Result<string>> =>
  attempt(
    async () => {
      await saveEdit<DeliveryAddressInput>(
        {
          record: doc(db, ADDRESSES, id),
          read: toAddress,
          // `phone` is taken out for its digits to be converted and added back only if the edit
          // contains it.
          write: ({ phone, ...changes }) => ({
            ...changes,
            ...(phone !== undefined && { phone: latinDigits(phone) }),
            updatedAt: serverTimestamp(),
          }),
        },
        edit,
      );
      return id;
    },
    failing("updateV4Address", NOT_SAVED),
  );

/** Deletes an address. If it was the default, the newest remaining one becomes the default. */
export const deleteV4Address = (userId: string, id: string): Promise<Result> =>
  attempt(
    async () => {
      // The first remaining address is the default if there still is one, else the newest. With
      // Home (default), Parents and Office in this order, deleting Home yields Parents; deleting
      // the last address yields undefined.
      const [next] = (await storedAddresses(userId)).filter((address) => address.id !== id);
      await writeNow((transaction) => {
        transaction.delete(doc(db, ADDRESSES, id));
        if (next && !next.isDefault) {
          transaction.update(doc(db, ADDRESSES, next.id), {
            isDefault: true,
            updatedAt: serverTimestamp(),
          });
        }
      });
    },
    failing("deleteV4Address", {
      en: "Could not remove this address. Refresh and try again.",
      bn: "ঠিকানাটি মোছা যায়নি। পেজটি রিফ্রেশ করে আবার চেষ্টা করুন।",
    }),
  );

export const setV4DefaultAddress = (userId: string, id: string): Promise<Result> =>
  attempt(
    async () => {
      const addresses = await storedAddresses(userId);
      await writeNow((transaction) => {
        for (const address of addresses) {
          const isDefault = address.id === id;
          // Skips addresses whose mark is already right. Switching from Home to Office writes
          // these two and leaves Parents untouched.
          if (address.isDefault === isDefault) continue;
          transaction.update(doc(db, ADDRESSES, address.id), {
            isDefault,
            updatedAt: serverTimestamp(),
          });
        }
      });
    },
    failing("setV4DefaultAddress", {
      en: "Could not update your default address. Refresh and try again.",
      bn: "ডিফল্ট ঠিকানা বদলানো যায়নি। পেজটি রিফ্রেশ করে আবার চেষ্টা করুন।",
    }),
  );
