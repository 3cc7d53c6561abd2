import { useCallback, useEffect, useRef, useState } from "react";
import { useRefresh } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { SECOND_MS } from "../../lib/time";
import { AFFILIATE_CONFIG_DEFAULTS } from "../affiliate-config";
import { loadAffiliateMe } from "../call-affiliate";
import { clearOwnCommissions } from "../membership";
import type { AffiliateMeResult } from "../operations";

const REFRESH_MS = 20 * SECOND_MS;

const NO_LISTS = { daily: [], commissions: [], payouts: [], links: [], tags: [], apiKeys: [] };

/** Adds the empty lists and default settings that an answer can leave out. */
const complete = (answer: AffiliateMeResult): AffiliateMeResult => ({
  ...NO_LISTS,
  ...answer,
  config: { ...AFFILIATE_CONFIG_DEFAULTS, ...answer.config },
});

/**
 * The data of the affiliate's dashboard. It updates automatically while the page is visible;
 * `load` updates it immediately. After a failed update, the previous data stays.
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
    // A later request was answered first.
    if (turn < answered.current) return;
    if (answer.ok) {
      answered.current = turn;
      setMe(complete(answer.data));
      if (answer.data.affiliate?.status === "approved") clearOwnCommissions();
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
