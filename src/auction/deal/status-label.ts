import { ownValue } from "../../lib/records";
import type { Sentence } from "../../lib/sentence";
import { V4_ORDER_STATUS_LABELS } from "../../order/status";

/** The label of an order's status. */
export const statusWords = (status: string): Sentence =>
  ownValue<Sentence>(V4_ORDER_STATUS_LABELS, status) ?? status;
