export type PaymentMethod = "bkash" | "nagad" | "bank" | "cod";

export type ShopCheckoutRequest = {
  items: { productId: string; variantId?: string; quantity: number }[];
  addressId: string;
  /** The same for every retry of one checkout. */
  requestId: string;
  buyerNote?: string;
  paymentMethod: PaymentMethod;
  couponCodes?: string[];
};

export type ShopCheckoutResult =
  | { ok: true; orderIds: string[]; grandTotalBdt: number; paymentMethod: PaymentMethod }
  | { ok: false; reason: string; itemIssues?: { productId: string; reason: string }[] };

export type ShopOperations = {
  placeV4ShopCartOrder: (request: ShopCheckoutRequest) => ShopCheckoutResult;
};
