/** What people read out and type: the beginning of an order's or a checkout's id, in capitals. */
export const orderRef = (id: string): string => id.slice(0, 8).toUpperCase();

/** "#AB12CD34" */
export const orderShortRef = (id: string): string => `#${orderRef(id)}`;
