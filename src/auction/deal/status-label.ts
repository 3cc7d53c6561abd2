import { ownValue } from "../../lib/records";
import type { Sentence } from "../../lib/sentence";
import { V4_ORDER_STATUS_LABELS } from "../../order/status";

/** How an order stands. */
export const statusWords = (status: string): Sentence =>
  ownValue<Sentence>(V4_ORDER_STATUS_LABELS, status) ?? status;
