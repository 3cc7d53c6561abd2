import { callOperation } from "../platform/operations";

/** Pays orders with what is in the signed-in person's wallet. */
export const walletPayOrders = (orderIds: string[]) =>
  callOperation(
    "walletPayOrders",
    { orderIds },
    {
      fallback: {
        en: "Could not pay from the wallet. Try again.",
        bn: "Zem Wallet থেকে দেওয়া যায়নি। আবার চেষ্টা করুন।",
      },
    },
  );
