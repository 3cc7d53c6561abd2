import { useCallback, useEffect, useState } from "react";
import type { AffiliateConfig } from "../../../affiliate/affiliate-config";
import { changeAffiliates, loadAffiliateOverview } from "../../../affiliate/call-affiliate";
import type { AffiliateDeskRequest, AffiliateOverview } from "../../../affiliate/operations";
import { useBusy, useLatestAnswer, useRefresh } from "../../../lib/hooks";
import type { Edit } from "../../../lib/record-edit";
import { DONE, type Result, refuse } from "../../../lib/result";
import type { Sentence } from "../../../lib/sentence";
import { SECOND_MS } from "../../../lib/time";
import { toMessage, useDeskMessage } from "../../../staff/kit/DeskNotice";

const REFRESH_MS = 30 * SECOND_MS;

type Change = Exclude<AffiliateDeskRequest, { action: "overview" }>;

/** Shared props of the desk's parts. */
export type AffiliateDesk = {
  overview: AffiliateOverview;
  /** True while a change is being saved. Only one runs at a time. */
  busy: boolean;
  /** Makes a change and shows the result. */
  act: (change: Change, done: string | (() => Promise<string>)) => Promise<Result>;
  /** Changes the programme's settings, and keeps those that a colleague has changed meanwhile. */
  changeConfig: (edit: Edit<AffiliateConfig>, done: string) => Promise<Result>;
};

/**
 * Loads the whole programme, again after each change, and regularly while the page is visible.
 */
export function useAffiliateDesk() {
  const [overview, setOverview] = useState<AffiliateOverview | null>(null);
  const [problem, setProblem] = useState<Sentence>("");
  const [message, report] = useDeskMessage();
  const { busy, run } = useBusy();

  const ask = useLatestAnswer();
  const load = useCallback(async () => {
    const isNews = ask();
    setProblem("");
    const answer = await loadAffiliateOverview();
    if (!isNews()) return;
    if (answer.ok) setOverview(answer.data);
    else setProblem(answer.reason);
  }, [ask]);
  useEffect(() => {
    load();
  }, [load]);
  useRefresh(load, REFRESH_MS);

  async function act(...[change, done]: Parameters<AffiliateDesk["act"]>): Promise<Result> {
    let result: Result = refuse("");
    await run(async () => {
      report(null);
      const answer = await changeAffiliates(change);
      result = answer.ok ? DONE : answer;
      report(toMessage(answer, typeof done === "string" ? done : answer.ok ? await done() : ""));
      // Also after a refusal: a colleague may have been first.
      await load();
    });
    return result;
  }
  const changeConfig: AffiliateDesk["changeConfig"] = async ({ was, now }, done) => {
    if (!overview) return refuse("");
    const before = { ...overview.config, ...was };
    return act({ action: "setConfig", config: { ...before, ...now }, before }, done);
  };
  return { overview, problem, load, message, report, busy, act, changeConfig };
}
