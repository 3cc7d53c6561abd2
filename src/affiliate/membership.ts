import { useEffect, useState } from "react";
import { sessionStore } from "../lib/browser-storage";
import { useAuthUser } from "../platform/session";
import { loadAffiliateFacts } from "./call-affiliate";

/** An affiliate's commission for a product. */
export type OwnCommission = {
  code: string;
  /** As a percentage of the price. */
  pct: number;
  /** An order earns the commission if it is placed within this many days of the click. */
  windowDays: number;
};

/**
 * Stores the last user who turned out not to be an affiliate, to avoid further requests in this
 * session.
 */
const NO_AFFILIATE = "zmx_aff_not";

const asked = new Map<string, Promise<OwnCommission | null>>();
const keyOf = (uid: string | null, productKey: string): string => `${uid}|${productKey}`;

async function askCommission(uid: string, productKey: string): Promise<OwnCommission | null> {
  const answer = await loadAffiliateFacts([productKey]);
  if (!answer.ok) {
    // The next component asks again.
    asked.delete(keyOf(uid, productKey));
    return null;
  }
  const { affiliate, config, rates } = answer.data;
  if (affiliate?.status !== "approved") {
    sessionStore.set(NO_AFFILIATE, uid);
    return null;
  }
  const { defaultPct, windowDays } = config;
  return { code: affiliate.code, pct: rates[productKey] ?? defaultPct, windowDays };
}

/** Requests each product's commission only once, even if several components need it. */
function ownCommission(uid: string, productKey: string): Promise<OwnCommission | null> {
  const key = keyOf(uid, productKey);
  const known = asked.get(key) ?? askCommission(uid, productKey);
  asked.set(key, known);
  return known;
}

/** Clears the stored results when the user becomes an affiliate. */
export function clearOwnCommissions(): void {
  if (!sessionStore.get(NO_AFFILIATE)) return;
  sessionStore.remove(NO_AFFILIATE);
  asked.clear();
}

/** The signed-in affiliate's commission for a product; null for others, and while it loads. */
export function useOwnCommission(productKey: string): OwnCommission | null {
  const { user } = useAuthUser();
  const uid = user?.uid ?? null;
  const [known, setKnown] = useState<{ key: string; commission: OwnCommission | null }>();
  const key = keyOf(uid, productKey);

  useEffect(() => {
    if (!uid || sessionStore.get(NO_AFFILIATE) === uid) return;
    let isCurrent = true;
    ownCommission(uid, productKey).then((commission) => {
      if (isCurrent) setKnown({ key: keyOf(uid, productKey), commission });
    });
    return () => {
      isCurrent = false;
    };
  }, [uid, productKey]);

  return known?.key === key ? known.commission : null;
}
