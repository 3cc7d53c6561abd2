import { callOperation } from "../platform/operations";

/** Pays orders with what is in the signed-in person's wallet. */
export const walletPayOrders = (orderIds: string[]) =>
  callOperation(
    "walletPayOrders",
    { orderIds },
    { fallback: "Could not pay from the wallet. Try again." },
  );
