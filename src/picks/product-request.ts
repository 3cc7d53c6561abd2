import { documentOf, oneOf, orNull, record, text, time } from "../lib/record-table";

export const PRODUCT_REQUESTS = "productRequests";

/** Something that a visitor has looked for in vain among the items from Japan, `productRequests/{id}`. */
export const PRODUCT_REQUEST = record({
  searchTerm: text(200),
  /** Its page in Japan, if the visitor knows one. */
  link: orNull(text(2_000)),
  /** Who wants to hear when it is there. */
  email: orNull(text(200)),
  createdAt: time,
  /** Visitors write none; the team does. */
  status: oneOf("new", "done"),
  /** When somebody of the team was done with it. */
  handledAt: time,
});

export const toProductRequest = documentOf(PRODUCT_REQUEST);

export type ProductRequest = ReturnType<typeof toProductRequest>;
