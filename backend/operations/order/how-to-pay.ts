/*
 * Builds the English and Bengali sentence that tells a customer how to pay, using the number from
 * the stored order settings.
 */
import type { Bilingual } from "../../../src/lib/sentence";
import { payableNumber, toPaymentDetails } from "../../../src/order/payment-details";
import type { Store } from "../../store";

/** Where customers send their money, and what they do next. */
export function howToPay({ get }: Pick<Store, "get">, isByBank = false): Bilingual {
  const { bkashNumber } = toPaymentDetails(get("config/orderSettings") ?? undefined);
  const number = payableNumber(bkashNumber);
  // A bank payment never names the mobile number, and neither does a shop without a payable one:
  // both point to the order's page.
  return number && !isByBank
    ? {
        en: `Send it by bKash or Nagad to ${number}, then enter the transaction ID on the order's page.`,
        bn: `বিকাশ বা নগদে ${number} নম্বরে পাঠিয়ে অর্ডারের পেজে ট্রানজেকশন আইডি দিন।`,
      }
    : {
        en: "The order's page shows our account. Enter the transaction ID there afterwards.",
        bn: "আমাদের অ্যাকাউন্ট অর্ডারের পেজে আছে। টাকা পাঠিয়ে সেখানেই ট্রানজেকশন আইডি দিন।",
      };
}
