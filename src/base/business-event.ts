/** An event that the business analyses. Values are in Taka. */
export type BusinessEvent =
  | { name: "quotation_made"; valueBdt?: number; items: number }
  | { name: "proxy_request_sent"; items: number }
  | { name: "add_to_cart"; valueBdt?: number }
  | { name: "order_placed"; kind: "proxy" | "auction"; valueBdt?: number }
  | { name: "payment_reported"; valueBdt?: number; orders: number }
  /** `found` is -1 when the look-up failed. */
  | { name: "order_track"; mode: "phone" | "ref"; found: number }
  | { name: "sign_up"; method: "email" | "google" };
