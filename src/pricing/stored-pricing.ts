import { doc, getDoc, onSnapshot } from "firebase/firestore";
import { useEffect, useState } from "react";
import { useStore } from "../lib/hooks";
import { createStore } from "../lib/store";
import { db } from "../platform/handles";
import { listenWithRetry } from "../platform/live";
import { customerRateFor, DEFAULT_FX_RATE, type FxRate, readFxRate } from "./customer-rate";
import { MASTER_PRICING_DEFAULTS, type MasterPricingConfig } from "./master-pricing";
import { normalizeMasterPricing } from "./read-master-pricing";

/** The prices that this page uses: the defaults until the stored ones have loaded. */
const pricingInUse = createStore(MASTER_PRICING_DEFAULTS);

let firstAnswer: Promise<void> | undefined;

/**
 * Loads the stored prices. After the first call, the page also uses later changes. Never rejects.
 */
export async function loadMasterPricing(): Promise<MasterPricingConfig> {
  firstAnswer ??= followMasterPricing();
  await firstAnswer;
  return pricingInUse.get();
}

const followMasterPricing = () =>
  new Promise<void>((settle) => {
    listenWithRetry(
      "[pricing] reading the prices failed:",
      (onError) =>
        onSnapshot(
          doc(db, "config/masterPricing"),
          (document) => {
            if (document.exists())
              pricingInUse.set(normalizeMasterPricing(document.get("pricing")).value);
            else if (!document.metadata.fromCache) pricingInUse.set(MASTER_PRICING_DEFAULTS);
            settle();
          },
          onError,
        ),
      // On failure, the page keeps its current prices.
      () => settle(),
    );
  });

/** Loads the stored market rate and the customers' rate. Never rejects. */
export async function loadFxRate(): Promise<FxRate> {
  const stored = getDoc(doc(db, "config/fxRate")).then(
    (document) => document.data(),
    () => undefined,
  );
  return readFxRate(await loadMasterPricing(), await stored);
}

/** The current prices. They are the defaults until `ready` is true. */
export function useMasterPricing(): { pricing: MasterPricingConfig; ready: boolean } {
  const pricing = useStore(pricingInUse);
  const [ready, setReady] = useState(false);
  useEffect(() => {
    let isShown = true;
    loadMasterPricing().then(() => {
      if (isShown) setReady(true);
    });
    return () => {
      isShown = false;
    };
  }, []);
  return { pricing, ready };
}

const yenRate = createStore<FxRate | null>(null);
let isYenRateAskedFor = false;

/** The customers' rate in Taka per Yen. It is a default until `ready` is true. */
export function useEffectiveYenRate(): { rate: number; ready: boolean } {
  const pricing = useStore(pricingInUse);
  const stored = useStore(yenRate);
  useEffect(() => {
    if (isYenRateAskedFor) return;
    isYenRateAskedFor = true;
    loadFxRate().then(yenRate.set);
  }, []);
  return {
    rate: stored ? customerRateFor(stored.liveRate, pricing) : DEFAULT_FX_RATE.effectiveRate,
    ready: stored !== null,
  };
}
