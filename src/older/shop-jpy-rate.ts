/*
 * Supplies the Yen rate for customers in two stages. When the hook mounts, a cached rate is passed
 * on first, from the browser's storage or else from a Firestore document, and then the Worker is
 * asked for the current one. A valid answer refreshes both caches. The component keeps the market
 * rate as its state, and the customer's rate is derived from it and the master pricing at each
 * render.
 */
import { doc, getDoc, serverTimestamp } from "firebase/firestore";
import { useEffect, useState } from "react";
import { localStore, readJson, writeJson } from "../lib/browser-storage";
import { roundTo } from "../lib/money";
import { asNumber, asRecord } from "../lib/records";
import { MINUTE_MS, SECOND_MS, toMillis } from "../lib/time";
import { db } from "../platform/handles";
import { queueSet } from "../platform/queued-writes";
import { setting } from "../platform/settings";
import { callWorker } from "../platform/worker";
import { customerRateFor } from "../pricing/customer-rate";
import { useMasterPricing } from "../pricing/stored-pricing";

/** The market rate in Taka per Yen when no other is available. */
const SHOP_FALLBACK_RATE = 0.76;
/**
 * Applies to both caches. A rate that is exactly this old is already outdated.
 */
const SHOP_RATE_CACHE_MS = 30 * MINUTE_MS;
const CACHE_KEY = "zemora_jpy_bdt_rate";
const SOURCE = setting("EXCHANGE_RATE_SOURCE", "market");

const sharedCache = doc(db, "settings/exchangeRates");

/** Returns 0 for an outdated or invalid rate. */
const ifFresh = (rate: unknown, at: number): number =>
  Date.now() - at < SHOP_RATE_CACHE_MS ? Math.max(0, asNumber(rate)) : 0;

/**
 * Reads the browser's copy first, which saves a Firestore read while that copy is fresh. Returns 0
 * if neither copy can be used.
 */
async function cachedRate(): Promise<number> {
  const { rate, timestamp } = asRecord(readJson(localStore, CACHE_KEY));
  const own = ifFresh(rate, asNumber(timestamp));
  if (own) return own;
  const shared = asRecord((await getDoc(sharedCache)).data());
  return ifFresh(shared.jpyToBdt, toMillis(shared.updatedAt));
}

/** Returns 0 when there is no answer. */
async function fetchRate(): Promise<number> {
  const answer = await callWorker<{ rate?: unknown }>("/exchange-rate", {
    method: "GET",
    signal: AbortSignal.timeout(5 * SECOND_MS),
  });
  const rate = answer.ok ? roundTo(asNumber(answer.data.rate), 4) : 0;
  // Also catches amounts that round to 0 at four decimals, so a rate of 0 never reaches the
  // caches.
  if (rate <= 0) {
    const reason = answer.ok ? "Invalid rate received" : `API error: ${answer.status}`;
    console.warn("Fresh rate fetch failed:", reason);
    return 0;
  }
  writeJson(localStore, CACHE_KEY, { rate, timestamp: Date.now() });
  const shared = { jpyToBdt: rate, updatedAt: serverTimestamp(), source: SOURCE };
  // Not awaited, so a slow or failed write doesn't hold back the rate. Merging keeps the
  // document's other fields.
  queueSet(sharedCache, shared, { merge: true }).catch((error) =>
    console.warn("Firestore rate cache failed:", error),
  );
  return rate;
}

/** Calls `use` with the cached rate, then with the current one. */
async function loadRate(use: (rate: number) => void): Promise<void> {
  try {
    const cached = await cachedRate();
    if (cached) use(cached);
  } catch (error) {
    // A failed cache read ends the load here, without asking the Worker.
    console.warn("Exchange rate fetch failed, using fallback:", error);
    use(SHOP_FALLBACK_RATE);
    return;
  }
  use(await fetchRate());
}

/** The rate in Taka per Yen for customers of older requests; null while loading. */
export function useShopJpyRate(): number | null {
  const { pricing, ready } = useMasterPricing();
  // Null until the first result. A later 0 keeps the last rate, or gives the fallback of 0.76 if
  // there is none.
  const [marketRate, setMarketRate] = useState<number | null>(null);
  useEffect(() => {
    // Drops results that arrive after the component is gone.
    let isShown = true;
    loadRate((rate) => {
      if (isShown) setMarketRate((last) => rate || (last ?? SHOP_FALLBACK_RATE));
    });
    return () => {
      isShown = false;
    };
  }, []);
  return ready && marketRate ? customerRateFor(marketRate, pricing) : null;
}
