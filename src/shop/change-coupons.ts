/*
 * Creates coupons in Firestore, saves edits to them and flips their two switches. Creation checks
 * the input first and writes only when it is valid. An edit works on the form's texts: the stored
 * coupon is turned into texts, combined with the edit, read back into values and checked again
 * before the write. Failures reach the caller as a Result with a message, and each write sets
 * updatedAt from the server's clock.
 */
import { collection, deleteField, doc, serverTimestamp, Timestamp } from "firebase/firestore";
import { roundHalfUp } from "../lib/money";
import type { Edit } from "../lib/record-edit";
import { attempt, Refused, type Result } from "../lib/result";
import { db } from "../platform/handles";
import { saveEdit } from "../platform/save-edit";
import { addNow, updateNow } from "../platform/write-now";
import type { Coupon } from "./coupon";
import {
  type CouponInput,
  type CouponTexts,
  couponTitle,
  newCoupon,
  readCouponTexts,
  textsOfCoupon,
  updateProblem,
} from "./coupon-input";
import { COUPONS, readCoupon } from "./live-coupons";

/** Creates a coupon for a store or for Zemora; returns its code as stored. */
export async function createV4Coupon(
  sellerId: string | null,
  input: CouponInput,
): Promise<Result<{ code: string }>> {
  // Invalid input returns here with its own message, before anything is sent.
  const made = newCoupon(sellerId, input);
  if (!made.ok) return made;
  const { fields } = made;
  return attempt(
    async () => {
      // Without an expiry date the spread adds nothing, so the stored coupon has no expiresAt
      // field at all rather than an empty one.
      const coupon = {
        ...fields,
        ...(input.expiresAtMs && { expiresAt: Timestamp.fromMillis(input.expiresAtMs) }),
        createdAt: serverTimestamp(),
        updatedAt: serverTimestamp(),
      };
      await addNow(collection(db, COUPONS), coupon, (id) => ({ id }));
      return { code: fields.code };
    },
    {
      tag: "[v4 coupons] createV4Coupon failed:",
      fallback: {
        en: "Could not create this coupon. Please try again.",
        bn: "কুপনটি তৈরি করা যায়নি। আবার চেষ্টা করুন।",
      },
    },
  );
}

/** Saves changes to a coupon. Existing orders keep their discount. */
export const updateV4Coupon = (id: string, edit: Edit<CouponTexts>): Promise<Result> =>
  attempt(
    () =>
      saveEdit(
        {
          record: doc(db, COUPONS, id),
          // Stored values have to take the same form as the editor's texts, or the two couldn't be
          // compared field by field.
          read: (document) => textsOfCoupon(readCoupon(document)),
          write(_changes, texts, document) {
            // Reads the full set of texts and not just the changes, because the update below
            // writes all the editable fields each time.
            const update = readCouponTexts(texts);
            // Compares with the coupon as it is stored now. Throwing here leaves the coupon as it
            // was, and attempt passes the message on.
            const problem = updateProblem(readCoupon(document), update);
            if (problem) throw new Refused(problem);
            // Null means that the field was emptied. An update keeps fields it doesn't mention, so
            // a usage limit of 50 would survive if it were merely left out; deleteField removes
            // it.
            const { maxDiscountBdt, usageLimit, perUserLimit, expiresAtMs } = update;
            return {
              title: couponTitle(update.title),
              value: update.value,
              minSubtotalBdt: roundHalfUp(update.minSubtotalBdt),
              maxDiscountBdt: maxDiscountBdt === null ? deleteField() : roundHalfUp(maxDiscountBdt),
              usageLimit: usageLimit ?? deleteField(),
              perUserLimit: perUserLimit ?? deleteField(),
              expiresAt: expiresAtMs === null ? deleteField() : Timestamp.fromMillis(expiresAtMs),
              updatedAt: serverTimestamp(),
            };
          },
        },
        edit,
      ),
    {
      tag: "[v4 coupons] updateV4Coupon failed:",
      fallback: "Could not save. Check your admin access and try again.",
    },
  );

/**
 * Writes only the switch it is given, so turning a coupon off leaves its visibility and its limits
 * alone.
 */
const change = (id: string, changes: Partial<Pick<Coupon, "active" | "isPublic">>) =>
  attempt(() => updateNow(doc(db, COUPONS, id), { ...changes, updatedAt: serverTimestamp() }), {
    tag: "[v4 coupons] a switch failed:",
    fallback: {
      en: "Could not change this coupon. Try again.",
      bn: "কুপনটি বদলানো যায়নি। আবার চেষ্টা করুন।",
    },
  });

/** Disables a coupon, or enables it again. */
export const setV4CouponActive = (id: string, active: boolean): Promise<Result> =>
  change(id, { active });

/** Offers a coupon at the checkout, or hides it from everybody who doesn't know its code. */
export const setV4CouponPublic = (id: string, isPublic: boolean): Promise<Result> =>
  change(id, { isPublic });
