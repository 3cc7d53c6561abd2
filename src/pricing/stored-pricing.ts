import { doc, getDoc } from "firebase/firestore";
import { useEffect, useState } from "react";
import { useStore } from "../lib/hooks";
import { createStore } from "../lib/store";
import { db } from "../platform/handles";
import { applyMasterPricing, currentPricing } from "./current-pricing";
import { DEFAULT_FX_RATE, type FxRate, readFxRate } from "./customer-rate";
import { MASTER_PRICING_DEFAULTS, type MasterPricingConfig } from "./master-pricing";
import { normalizeMasterPricing } from "./read-master-pricing";

let pricingLoad: Promise<MasterPricingConfig> | undefined;

/** Reads the staff's prices once per page load and makes them hold. Never rejects. */
export const loadMasterPricing = (): Promise<MasterPricingConfig> =>
  (pricingLoad ??= readMasterPricing());

async function readMasterPricing(): Promise<MasterPricingConfig> {
  try {
    const document = await getDoc(doc(db, "config/masterPricing"));
    applyMasterPricing(
      document.exists()
        ? normalizeMasterPricing(document.get("pricing")).value
        : MASTER_PRICING_DEFAULTS,
    );
  } catch {
    // Pages go on with the prices that hold already.
  }
  return currentPricing();
}

/** The market's rate as it is stored now, and what customers pay. Never rejects. */
export async function loadFxRate(): Promise<FxRate> {
  await loadMasterPricing();
  try {
    const document = await getDoc(doc(db, "config/fxRate"));
    return readFxRate(currentPricing(), document.data());
  } catch {
    return readFxRate(currentPricing(), undefined);
  }
}

/** The present prices: the defaults until the stored ones have come (`ready`). */
export function useMasterPricing(): { pricing: MasterPricingConfig; ready: boolean } {
  const [state, setState] = useState(() => ({ pricing: currentPricing(), ready: false }));
  useEffect(() => {
    let isShown = true;
    loadMasterPricing().then(() => {
      if (isShown) setState({ pricing: currentPricing(), ready: true });
    });
    return () => {
      isShown = false;
    };
  }, []);
  return state;
}

const yenRate = createStore<FxRate | null>(null);
let isYenRateAskedFor = false;

/** Taka that customers pay for one Yen: a default until the stored rate has come (`ready`). */
export function useEffectiveYenRate(): { rate: number; ready: boolean } {
  const stored = useStore(yenRate);
  useEffect(() => {
    if (isYenRateAskedFor) return;
    isYenRateAskedFor = true;
    loadFxRate().then(yenRate.set);
  }, []);
  return { rate: (stored ?? DEFAULT_FX_RATE).effectiveRate, ready: stored !== null };
}
