import { doc, getDoc } from "firebase/firestore";
import { asRecord } from "../../lib/records";
import { db } from "../../platform/handles";

export const ORDER_SETTINGS = "config/orderSettings";

const DEFAULT_ADVANCE_PCT = 50;

/** The part of an order that an advance pays, in percent, as `config/orderSettings` has it. */
export function readAdvancePct(stored: unknown): number {
  const { advancePct } = asRecord(stored);
  return typeof advancePct === "number" && advancePct >= 0 && advancePct <= 100
    ? advancePct
    : DEFAULT_ADVANCE_PCT;
}

/** For an order that is being placed, which must not fail for want of it. */
export const loadAdvancePct = (): Promise<number> =>
  getDoc(doc(db, ORDER_SETTINGS)).then(
    (settings) => readAdvancePct(settings.data()),
    () => DEFAULT_ADVANCE_PCT,
  );
