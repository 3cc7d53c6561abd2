export const REF_LENGTH = 8;

/** What people read out and type: the beginning of an order's or a checkout's id, in capitals. */
export const orderRef = (id: string): string => id.slice(0, REF_LENGTH).toUpperCase();

/** The number that its customer knows an order by: one for all that was ordered together. */
export const customerRef = (order: { id: string; checkoutGroupId: string }): string =>
  orderRef(order.checkoutGroupId || order.id);

/** "#AB12CD34" */
export const orderShortRef = (id: string): string => `#${orderRef(id)}`;
