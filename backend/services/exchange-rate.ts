import { asNumber, asRecord } from "../../src/lib/records";
import { DAY_MS, HOUR_MS, toMillis } from "../../src/lib/time";
import { setting } from "../../src/platform/settings";
import {
  customerRateFor,
  DEFAULT_FX_RATE,
  storedMarketRate,
} from "../../src/pricing/customer-rate";
import { Time } from "../platform/values";
import type { Store } from "../store";
import { storedPricing } from "../stored-pricing";
import { callService, serviceAddress } from "./call-service";

const RATE = "config/fxRate";

/** A larger jump within days is more likely a mistake of the service than a move of the market. */
const MOST_CHANGE = 0.2;
const CHANGE_COUNTS_MS = 7 * DAY_MS;

/** It is renewed each hour, but the service may rest for a while. */
const OLD_AFTER_HOURS = 6;

const addressOfRates = (): string =>
  process.env.EXCHANGE_RATE_URL?.trim() ||
  serviceAddress("https://open.er-api.com/v6/latest/JPY", "/local/exchange-rates");

/** Asks how many Taka one Yen is worth. */
async function fetchMarketRate(address: string): Promise<number> {
  const { body } = await callService(address);
  const rate = asNumber(asRecord(asRecord(body).rates).BDT);
  if (rate <= 0) throw new Error("The service for exchange rates gives no rate from Yen to Taka.");
  return rate;
}

/** Stores the market rate of the Yen anew each hour. */
export async function renewMarketRate(store: Store, now = Date.now()): Promise<void> {
  const stored = store.get(RATE);
  const age = now - toMillis(stored?.fetchedAt);
  const address = addressOfRates();
  if (!address || age < HOUR_MS) return;
  const liveRate = await fetchMarketRate(address);
  const before = age < CHANGE_COUNTS_MS && storedMarketRate(stored);
  if (before && Math.abs(liveRate / before - 1) > MOST_CHANGE) {
    throw new Error(`The Yen's rate jumped from ${before} to ${liveRate}, so it was not stored.`);
  }
  store.write((batch) =>
    batch.set(RATE, {
      liveRate,
      effectiveRate: customerRateFor(liveRate, storedPricing(store)),
      fetchedAt: new Time(now),
      source: setting("EXCHANGE_RATE_SOURCE", new URL(address).host),
    }),
  );
}

/** Why prices in Yen may be wrong; empty while the rate is up to date, or set by the owners. */
export function exchangeRateProblem(store: Pick<Store, "get">, now: number): string {
  if (storedPricing(store).fx.manualLiveRate !== null) return "";
  const stored = store.get(RATE);
  if (storedMarketRate(stored) === null) {
    return `There is no market rate yet, so ¥1 counts as ৳${DEFAULT_FX_RATE.liveRate}.`;
  }
  const hours = Math.floor((now - toMillis(stored?.fetchedAt)) / HOUR_MS);
  return hours < OLD_AFTER_HOURS ? "" : `The market rate is ${hours} hours old.`;
}
