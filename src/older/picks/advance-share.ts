import { doc, getDoc } from "firebase/firestore";
import { asRecord } from "../../lib/records";
import { db } from "../../platform/handles";

export const ORDER_SETTINGS = "config/orderSettings";

const DEFAULT_ADVANCE_PCT = 50;

/** Reads the advance payment's share of an order in percent, from `config/orderSettings`. */
export function readAdvancePct(stored: unknown): number {
  const { advancePct } = asRecord(stored);
  return typeof advancePct === "number" && advancePct >= 0 && advancePct <= 100
    ? advancePct
    : DEFAULT_ADVANCE_PCT;
}

/** For placing an order, which must not fail when the setting can't be read. */
export const loadAdvancePct = (): Promise<number> =>
  getDoc(doc(db, ORDER_SETTINGS)).then(
    (settings) => readAdvancePct(settings.data()),
    () => DEFAULT_ADVANCE_PCT,
  );
