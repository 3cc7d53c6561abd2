import { useEffect, useState } from "react";
import { sessionStore } from "../lib/browser-storage";
import { useAuthUser } from "../platform/session";
import { loadAffiliateFacts } from "./call-affiliate";

/** What an affiliate is told beside a product. */
export type OwnCommission = {
  code: string;
  /** Percent of its price. */
  pct: number;
  /** Orders within so many days of a click earn. */
  windowDays: number;
};

/** Holds the member who was last found to be no affiliate: nothing is asked for them in this session. */
const NO_AFFILIATE = "zmx_aff_not";

const asked = new Map<string, Promise<OwnCommission | null>>();

async function askCommission(uid: string, productKey: string): Promise<OwnCommission | null> {
  const answer = await loadAffiliateFacts([productKey]);
  if (!answer.ok) return null;
  const { affiliate, config, rates } = answer.data;
  if (affiliate?.status !== "approved") {
    sessionStore.set(NO_AFFILIATE, uid);
    return null;
  }
  const { defaultPct, windowDays } = config;
  return { code: affiliate.code, pct: rates[productKey] ?? defaultPct, windowDays };
}

/** Asked once for each product, however many parts of its page want to know. */
function ownCommission(uid: string, productKey: string): Promise<OwnCommission | null> {
  const key = `${uid}|${productKey}`;
  const known = asked.get(key) ?? askCommission(uid, productKey);
  asked.set(key, known);
  return known;
}

/** Somebody has just been seen to be an affiliate: what was found before no longer holds. */
export function welcomeAffiliate(): void {
  if (!sessionStore.get(NO_AFFILIATE)) return;
  sessionStore.remove(NO_AFFILIATE);
  asked.clear();
}

/** What the signed-in affiliate earns by a product; null for everybody else, and until it is known. */
export function useOwnCommission(productKey: string): OwnCommission | null {
  const { user } = useAuthUser();
  const uid = user?.uid ?? null;
  const [known, setKnown] = useState<{ key: string; commission: OwnCommission | null }>();
  const key = `${uid}|${productKey}`;

  useEffect(() => {
    if (!uid || sessionStore.get(NO_AFFILIATE) === uid) return;
    let isCurrent = true;
    ownCommission(uid, productKey).then((commission) => {
      if (isCurrent) setKnown({ key: `${uid}|${productKey}`, commission });
    });
    return () => {
      isCurrent = false;
    };
  }, [uid, productKey]);

  return known?.key === key ? known.commission : null;
}
