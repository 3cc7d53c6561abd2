export const REF_LENGTH = 8;

/** A lot that is passed on has one order for each bidder: "lot_offer2" is the second. */
const OFFER = /^(.+)_offer(\d+)$/;

/**
 * What people read out and type: the beginning of an order's or a checkout's id, in capitals. An
 * offer's number stands before it, so that no two orders of one lot are called the same.
 */
export const orderRef = (id: string): string =>
  id.replace(OFFER, "$2$1").slice(0, REF_LENGTH).toUpperCase();

/** The number that its customer knows an order by: one for all that was ordered together. */
export const customerRef = (order: { id: string; checkoutGroupId: string }): string =>
  orderRef(order.checkoutGroupId || order.id);

/** "#AB12CD34" */
export const orderShortRef = (id: string): string => `#${orderRef(id)}`;
