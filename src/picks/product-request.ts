import { orNull, record, text, time } from "../lib/record-table";

/** Something that a visitor has looked for in vain among the items from Japan, `productRequests/{id}`. */
export const PRODUCT_REQUEST = record({
  searchTerm: text(200),
  /** Its page in Japan, if the visitor knows one. */
  link: orNull(text(2_000)),
  /** Who wants to hear when it is there. */
  email: orNull(text(200)),
  createdAt: time,
});
