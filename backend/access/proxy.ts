import { type AccessTable, all, anyone, byIdOnly, changesOnly, moves, own, staff } from "./rules";

/** The order comes with it, in the same write. */
const acceptsQuote = all(
  changesOnly("status", "orderId", "updatedAt"),
  moves("status", ["quoted"], ["accepted"]),
  ({ id, after, readAfter }) => after.orderId === id && readAfter(`v4Orders/${id}`) !== null,
);

export const proxyAccess: AccessTable = {
  v4ProxyRequests: {
    read: [own("buyerId"), staff("marketplace")],
    update: [all(own("buyerId"), acceptsQuote)],
  },

  /** Whoever holds a quotation's link can read it. */
  proxyQuotes: { read: [byIdOnly(anyone)] },
};
