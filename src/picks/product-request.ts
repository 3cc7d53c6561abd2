import { documentOf, oneOf, orNull, record, text, time } from "../lib/record-table";

export const PRODUCT_REQUESTS = "productRequests";

/** A product that a visitor searched for and didn't find, `productRequests/{id}`. */
export const PRODUCT_REQUEST = record({
  searchTerm: text(200),
  /** The URL of its page in Japan, if the visitor has one. */
  link: orNull(text(2_000)),
  /** Where to send an email when the product is available. */
  email: orNull(text(200)),
  createdAt: time,
  /** Only written by staff. */
  status: oneOf("new", "done"),
  /** When a staff member completed the request. */
  handledAt: time,
});

export const toProductRequest = documentOf(PRODUCT_REQUEST);

export type ProductRequest = ReturnType<typeof toProductRequest>;
