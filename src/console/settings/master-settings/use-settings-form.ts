/*
 * Holds the state of the settings form: the settings as last loaded, a draft with saved and edited
 * values side by side, and the outcome of the last save. Loading starts the draft or moves earlier
 * edits onto what is stored now. Each edit replaces part of `edited`, and the errors, change count
 * and rates are worked out again on each render. A successful save makes the sent values the saved
 * ones and loads again. The form is null until there are both loaded settings and a draft.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { useDraftState } from "../../../base/use-draft-state";
import {
  type EditConflict,
  type EditConflicts,
  withoutConflict,
} from "../../../lib/edit-conflicts";
import { useBusy } from "../../../lib/hooks";
import { rebaseEdit, withValueAt } from "../../../lib/record-edit";
import { attempt, type Result } from "../../../lib/result";
import { customerRateFor, DEFAULT_FX_RATE } from "../../../pricing/customer-rate";
import { MASTER_PRICING_DEFAULTS, type MasterPricingConfig } from "../../../pricing/master-pricing";
import { diffPricing, isSameValue } from "../../../pricing/pricing-changes";
import { normalizeMasterPricing } from "../../../pricing/read-master-pricing";
import type { MasterSettings } from "../../../staff/master-settings";
import { loadMasterSettings } from "../../../staff/stored-settings";
import { type EditedSettings, saveEdits } from "./save-edits";
import { settingAt, withSettingAt } from "./setting-paths";

/** The edited settings beside the saved ones. */
export type SettingsForm = {
  saved: MasterSettings;
  /** As typed, possibly invalid. */
  edited: EditedSettings;
  /** The prices after saving. Invalid values are replaced by the defaults. */
  next: MasterPricingConfig;
  errors: string[];
  /**
   * Counts price differences one by one, but changed payment details as 1, however many fields
   * differ.
   */
  changeCount: number;
  /** Customers' exchange rate in Taka per Yen, with the saved and with the edited prices. */
  rateNow: number;
  rateAfter: number;
  /**
   * Takes a full path such as "pricing.shop.codEnabled", while setPrice and setPayment take the
   * part after "pricing." or "payment.".
   */
  isChanged: (path: string) => boolean;
  setPrice: (path: string, value: unknown) => void;
  setPayment: (path: string, value: string) => void;
};

function compare(saved: MasterSettings, edited: EditedSettings) {
  const { value: next, errors } = normalizeMasterPricing(edited.pricing);
  // With errors, `next` has defaults in place of the invalid values, so a comparison would list
  // changes that nobody typed.
  const pricingChanges = errors.length > 0 ? [] : diffPricing(saved.pricing, next);
  const isPaymentChanged = !isSameValue(saved.payment, edited.payment);
  // A live rate of 0 is replaced by the default too. Both rates below use the same market rate, so
  // they differ only because of the edited prices.
  const marketRate = saved.market.liveRate || DEFAULT_FX_RATE.liveRate;
  return {
    next,
    errors,
    changeCount: pricingChanges.length + (isPaymentChanged ? 1 : 0),
    rateNow: customerRateFor(marketRate, saved.pricing),
    rateAfter: customerRateFor(marketRate, next),
  };
}

type SettingsState = { saved: MasterSettings; edited: EditedSettings };

/**
 * Picks the two editable parts, because a whole MasterSettings object is also accepted here and
 * would bring along the rest, such as `market`.
 */
const editable = ({ pricing, payment }: EditedSettings): EditedSettings => ({ pricing, payment });

/** Applies unsaved edits to the settings as stored now. */
function withEdits(stored: MasterSettings, { saved, edited }: SettingsState): SettingsState {
  // `read` becomes the saved side and `typed` the edited one. The parts that can't be edited here
  // come from `stored` as they are.
  const { read, typed } = rebaseEdit(editable(stored), { read: editable(saved), typed: edited });
  return { saved: { ...stored, ...read }, edited: typed };
}

export function useSettingsForm() {
  const [stored, setStored] = useState<MasterSettings | null>(null);
  const draft = useDraftState<SettingsState | null>("master settings", (kept) => {
    const before = kept as SettingsState | null;
    return before && stored ? withEdits(stored, before) : before;
  });
  const setState = draft.set;
  const [failed, setFailed] = useState(false);
  const [result, setResult] = useState<Result<string[]> | null>(null);
  const [meanwhile, setMeanwhile] = useState<EditConflicts | null>(null);
  const { busy, run } = useBusy();

  async function load() {
    const answer = await attempt(loadMasterSettings, {
      tag: "[master settings] load failed:",
      fallback: "",
    });
    setFailed(!answer.ok);
    // A failed load leaves the stored settings and the draft alone, so a form that is already
    // shown stays.
    if (!answer.ok) return;
    const { data } = answer;
    setStored(data);
    draft.follow((before) =>
      before ? withEdits(data, before) : { saved: data, edited: editable(data) },
    );
  }
  // `load` is a new function on each render. As an effect event it needn't be a dependency, so the
  // effect doesn't run again with every render.
  const start = useEffectEvent(load);
  useEffect(() => {
    start();
  }, []);

  if (!stored || !draft.value) return { form: null, failed };
  const { saved, edited } = draft.value;
  const edit = (changes: Partial<EditedSettings>) =>
    setState((now) => now && { ...now, edited: { ...now.edited, ...changes } });
  const form: SettingsForm = {
    saved,
    edited,
    ...compare(saved, edited),
    isChanged: (path) => !isSameValue(settingAt(saved, path), settingAt(edited, path)),
    setPrice: (path, value) => edit({ pricing: withSettingAt(edited.pricing, path, value) }),
    setPayment: (path, value) => edit({ payment: withSettingAt(edited.payment, path, value) }),
  };

  return {
    form,
    failed,
    busy,
    result,
    // Makes the saved values the edited ones again. The last result and any open conflicts go as
    // well, since they belong to the dropped edits.
    undo() {
      draft.forget();
      draft.follow(() => ({ saved, edited: editable(saved) }));
      setResult(null);
      setMeanwhile(null);
    },
    takeStandardPrices: () => edit({ pricing: MASTER_PRICING_DEFAULTS }),
    meanwhile,
    // Either way the conflict's value becomes the saved one. With 100 saved, 120 typed and 110 in
    // the conflict, keeping mine gives 110 saved and 120 edited, which is still a change to save;
    // otherwise both are 110.
    decide(conflict: EditConflict, staysMine: boolean) {
      const { path, value } = conflict;
      setState(() => ({
        saved: withValueAt(saved, path, value),
        edited: staysMine ? edited : withValueAt(edited, path, value),
      }));
      setMeanwhile(meanwhile && withoutConflict(meanwhile, conflict));
    },
    save: () =>
      run(async () => {
        setResult(null);
        // Sends `form.next`, where defaults stand in for invalid values, so call this only without
        // errors. SaveBar disables its button for that reason.
        const answer = await saveEdits(saved, { pricing: form.next, payment: edited.payment });
        setMeanwhile((!answer.ok && answer.meanwhile) || null);
        if (!answer.ok) return setResult(answer);
        const { pricingChanges, paymentChanges } = answer.data;
        setResult({ ok: true, data: [...pricingChanges, ...paymentChanges] });
        // Reached only after a successful save; a failed one keeps the draft. The sent values
        // become both sides before the reload, so that it doesn't carry them along as unsaved
        // edits.
        draft.forget();
        const kept = { pricing: form.next, payment: edited.payment };
        draft.follow(() => ({ saved: { ...saved, ...kept }, edited: kept }));
        await load();
      }),
  };
}
