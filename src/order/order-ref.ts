export const REF_LENGTH = 8;

/**
 * An auction lot offered to further bidders has one order for each: "lot_offer2" is the second.
 */
const OFFER = /^(.+)_offer(\d+)$/;

/**
 * The short number that people read out and type: the first characters of an order's or a
 * checkout's id, in capitals. An offer's number comes first, so that orders of the same lot have
 * different numbers.
 */
export const orderRef = (id: string): string =>
  id.replace(OFFER, "$2$1").slice(0, REF_LENGTH).toUpperCase();

/** The order number that its customer sees: all orders of a checkout share it. */
export const customerRef = (order: { id: string; checkoutGroupId: string }): string =>
  orderRef(order.checkoutGroupId || order.id);

/** "#AB12CD34" */
export const orderShortRef = (id: string): string => `#${orderRef(id)}`;
