/** Why an order was cancelled, as its buyer reads it. */
export const CANCEL_REASON_TEXTS = {
  payment_overdue: "Payment was not received in time.",
  payment_not_received_48h: "Payment was not received within 48 hours.",
  japan_sold_out: "It is sold out in Japan, and we could not find it anywhere else.",
  cod_no_answer:
    "We called three times to confirm this Cash on Delivery order but could not reach you.",
  cod_declined: "You told us on the phone that you no longer want this order.",
  cod_wrong_number: "We could not reach you on the phone number given at checkout.",
} as const;

/** Empty when nobody has said. */
export type CancelReason = keyof typeof CANCEL_REASON_TEXTS | "";
