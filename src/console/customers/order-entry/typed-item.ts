import type { StudioItem, StudioQuoteState } from "../../../quotation/studio-quote";

/** An item from Japan that staff price for a customer. */
export type TypedItem = Omit<StudioItem, "overrides">;

export type TypedCustomer = StudioQuoteState["customer"];
