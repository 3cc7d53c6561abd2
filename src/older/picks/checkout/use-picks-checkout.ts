/*
 * Holds the state and the submit step shared by the older checkout pages. Texts are put together
 * from defaults, the account and a kept draft, then cleaned into a customer, and validity is
 * judged on that cleaned form. Placing creates the order first; the follow-up steps run after it
 * has succeeded, ending with the move to the confirmation page.
 */
import { useState } from "react";
import { useNavigate } from "react-router";
import { isCustomerProfileComplete } from "../../../account/customer-profile";
import { loadCustomerProfile, saveCustomerProfile } from "../../../account/keep-customer-profile";
import { olderPaths } from "../../../base/paths";
import { useDraftState } from "../../../base/use-draft-state";
import { useBusy } from "../../../lib/hooks";
import { latinDigits } from "../../../lib/numbers";
import { asRecord, asText } from "../../../lib/records";
import type { Sentence } from "../../../lib/sentence";
import { useAuthUser } from "../../../platform/session";
import { useRequest } from "../../../platform/use-request";
import { lastOrderState, storeLastOrder } from "../last-order";
import type { PicksOrderCustomer, PicksOrderLine } from "../picks-order";
import { createPicksOrder } from "../place-order";

const FIELDS = ["name", "mobile", "email", "address", "city", "deliveryMethod"] as const;

export type CheckoutTexts = Record<(typeof FIELDS)[number], string>;

const readTyped = (kept: unknown): Partial<CheckoutTexts> => {
  const texts = asRecord(kept);
  // Fields without a stored string are left out entirely, because an undefined value would
  // overwrite the account's text when the draft is spread over it. An empty string is kept, so a
  // field the customer cleared stays empty.
  const typed = FIELDS.filter((field) => typeof texts[field] === "string");
  return Object.fromEntries(typed.map((field) => [field, asText(texts[field])]));
};

/**
 * Accepts 01, a digit from 3 to 9 and eight more digits, 11 in all. Spaces around the number are
 * ignored, but "+8801712345678" fails.
 */
export const isOwnMobile = (text: string): boolean =>
  /^01[3-9]\d{8}$/.test(latinDigits(text).trim());

const toCustomer = ({ name, mobile, email, address, city }: CheckoutTexts): PicksOrderCustomer => ({
  name: name.trim(),
  mobile: latinDigits(mobile).trim(),
  email: email.trim(),
  address: address.trim(),
  city: city.trim(),
});

/**
 * Expects texts already trimmed by toCustomer, so a name made of spaces counts as missing.
 */
const isWhole = ({ mobile, ...texts }: PicksOrderCustomer): boolean =>
  isOwnMobile(mobile) && Object.values(texts).every((text) => text !== "");

/** The customer's contact details on the older checkout pages. */
export function usePicksCheckout() {
  const navigate = useNavigate();
  const { user, loading } = useAuthUser();
  const { value: profile, loading: isAsking } = useRequest(user?.uid, async (uid) => ({
    ok: true,
    data: await loadCustomerProfile(uid),
  }));
  const { value: typed, set, forget } = useDraftState("picks-checkout", readTyped);
  const { busy, run } = useBusy();
  const [problem, setProblem] = useState<Sentence>("");

  // Typed texts take precedence over the account's data.
  const texts: CheckoutTexts = {
    name: profile?.name || user?.displayName || "",
    mobile: profile?.phone ?? "",
    email: user?.email ?? "",
    address: profile?.address ?? "",
    city: profile?.city ?? "",
    deliveryMethod: "hub_collect",
    ...typed,
  };
  // The delivery method isn't part of the profile, so choosing one doesn't make the saved contact
  // details count as changed.
  const hasTypedContact = Object.keys(typed).some((field) => field !== "deliveryMethod");
  const customer = toCustomer(texts);
  const isValid = isWhole(customer);

  const place = (items: PicksOrderLine[], onPlaced?: (customer: PicksOrderCustomer) => void) =>
    run(async () => {
      setProblem("");
      const { deliveryMethod } = texts;
      const placed = await createPicksOrder({ customer, items, deliveryMethod });
      // Leaves before any follow-up step, so the draft is kept and the customer can try again.
      if (!placed.ok) return setProblem(placed.reason);
      const { data: order } = placed;
      const { name, mobile: phone, address, city } = customer;
      // Runs for signed-in customers and isn't awaited, so saving the profile doesn't delay the
      // confirmation.
      if (user) void saveCustomerProfile(user.uid, { name, phone, address, city });
      onPlaced?.(customer);
      // Must come before navigate, since the confirmation page reads the stored order on its first
      // render.
      storeLastOrder(order);
      forget();
      await navigate(olderPaths.orderConfirmation(order.orderNumber), {
        state: lastOrderState(order),
      });
    });

  return {
    /** True until the signed-in user and their details are known. */
    loading: loading || isAsking,
    isGuest: !loading && !user,
    /** True when the account has all required details and the user hasn't changed any. */
    isKnown: isCustomerProfileComplete(profile) && isValid && !hasTypedContact,
    texts,
    // Merges into the current draft, so changing one field keeps the others.
    type: (changes: Partial<CheckoutTexts>) => set((current) => ({ ...current, ...changes })),
    isValid,
    busy,
    problem,
    place,
  };
}

export type PicksCheckout = ReturnType<typeof usePicksCheckout>;
