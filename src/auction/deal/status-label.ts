import { ownValue } from "../../lib/records";
import { V4_ORDER_STATUS_LABELS } from "../../order/status";

export const statusLabel = (status: string): string =>
  ownValue<string>(V4_ORDER_STATUS_LABELS, status) ?? status;
