import { useCallback, useEffect, useRef, useState } from "react";
import { useRefresh } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { SECOND_MS } from "../../lib/time";
import { AFFILIATE_CONFIG_DEFAULTS } from "../affiliate-config";
import { loadAffiliateMe } from "../call-affiliate";
import { welcomeAffiliate } from "../membership";
import type { AffiliateMeResult } from "../operations";

const REFRESH_MS = 20 * SECOND_MS;

const NO_LISTS = { daily: [], commissions: [], payouts: [], links: [], tags: [], apiKeys: [] };

/** An answer may leave out lists in which nothing stands, and settings at their defaults. */
const complete = (answer: AffiliateMeResult): AffiliateMeResult => ({
  ...NO_LISTS,
  ...answer,
  config: { ...AFFILIATE_CONFIG_DEFAULTS, ...answer.config },
});

/**
 * All that the signed-in affiliate's page shows. While somebody looks at it, clicks and orders come in
 * by themselves; `load` asks at once. After a failure the page stays as it was.
 */
export function useAffiliateMe() {
  const [me, setMe] = useState<AffiliateMeResult | null>(null);
  const [problem, setProblem] = useState<Sentence>("");
  const asked = useRef(0);
  const answered = useRef(0);

  const ask = useCallback(async (isQuiet: boolean) => {
    asked.current += 1;
    const turn = asked.current;
    const answer = await loadAffiliateMe();
    // One that was asked for later has answered already.
    if (turn < answered.current) return;
    if (answer.ok) {
      answered.current = turn;
      setMe(complete(answer.data));
      if (answer.data.affiliate?.status === "approved") welcomeAffiliate();
      setProblem("");
    } else if (!isQuiet) setProblem(answer.reason);
  }, []);

  const load = useCallback(() => ask(false), [ask]);

  useEffect(() => {
    load();
  }, [load]);
  useRefresh(() => ask(true), REFRESH_MS);

  return { me, problem, load };
}
