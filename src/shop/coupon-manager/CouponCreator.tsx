/*
 * Draws the form for a new coupon and sends it. The typed values live in a draft state; on submit
 * they are read into numbers, checked locally and passed to createV4Coupon. Success empties the
 * form through finish. A failed answer is remembered, because the coupon may still turn up in the
 * coupons prop; when it does, an effect calls the same finish. This works only while the parent
 * keeps that prop up to date.
 */
import { type FormEvent, useEffect, useEffectEvent, useState } from "react";
import { SHOP_DEPARTMENT_NAMES } from "../../base/category-tree";
import { useLang } from "../../base/lang";
import { useDraftState } from "../../base/use-draft-state";
import { useBusy, useNow } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { dhakaDayKey } from "../../lib/time";
import { BusyButton } from "../../widgets/BusyButton";
import { Checkbox } from "../../widgets/Checkbox";
import { Notice } from "../../widgets/Notice";
import { createV4Coupon } from "../change-coupons";
import { type Coupon, hasCouponEnded, normalizeCouponCode } from "../coupon";
import { CouponFields } from "./CouponFields";
import { CouponKindChoice } from "./CouponKindChoice";
import {
  COUPON_FORM,
  type CouponForm,
  EMPTY_COUPON_FORM,
  formProblem,
  readCouponForm,
} from "./coupon-form";
import { type CouponMode, MANAGER_TEXTS } from "./manager-texts";

type CouponCreatorProps = {
  mode: CouponMode;
  ownerId: string | null;
  /** The existing coupons. */
  coupons: readonly Coupon[];
};

type Outcome = { ok: boolean; text: Sentence };

/**
 * known holds the ids from before the attempt, so an older coupon with the same code isn't taken
 * for the new one.
 */
type Unanswered = { code: string; known: readonly string[] };

export function CouponCreator({ mode, ownerId, coupons }: CouponCreatorProps) {
  const { t, say } = useLang();
  // A kept draft is read through COUPON_FORM; with none, the form starts from EMPTY_COUPON_FORM.
  const {
    value: form,
    set: setForm,
    forget,
  } = useDraftState("coupon", (kept) => (kept ? COUPON_FORM(kept) : EMPTY_COUPON_FORM));
  const [outcome, setOutcome] = useState<Outcome | null>(null);
  /** A coupon that was sent without an answer, and the coupons that existed before. */
  const [unanswered, setUnanswered] = useState<Unanswered | null>(null);
  const { busy, run } = useBusy();
  const { heading, note } = MANAGER_TEXTS[mode];
  const code = normalizeCouponCode(form.code);
  const now = useNow();
  // Only leads to a warning and doesn't stop the submit. Paused or ended coupons with the same
  // code don't count. The typed code is compared after normalising, because newCoupon stores codes
  // in that form.
  const twin = coupons.find(
    (coupon) => coupon.code === code && coupon.active && !hasCouponEnded(coupon, now),
  );
  // An edit drops the remembered attempt; otherwise a late coupon would call finish and wipe what
  // was typed since. Merging into current keeps the other fields.
  const change = (changes: Partial<CouponForm>) => {
    setUnanswered(null);
    setForm((current) => ({ ...current, ...changes }));
  };
  // The parameter hides the outer code, which follows the form; the message needs the code of the
  // coupon that was created.
  const finish = (code: string) => {
    setUnanswered(null);
    setForm(() => EMPTY_COUPON_FORM);
    forget();
    setOutcome({ ok: true, text: t(`Coupon ${code} is live.`, `${code} কুপন চালু হয়েছে।`) });
  };
  // While nothing is remembered, unanswered?.code is undefined and matches no coupon. Say c1
  // existed when EID was sent: a new c2 with the code EID is not in known, so it counts as
  // arrived.
  const arrived = coupons.find(
    ({ id, code }) => code === unanswered?.code && !unanswered.known.includes(id),
  );
  // Lets the effect call the newest finish without listing it as a dependency; finish is created
  // anew on each render and would otherwise rerun the effect.
  const finishArrived = useEffectEvent(finish);
  useEffect(() => {
    // finish clears unanswered, so arrived becomes undefined and the effect doesn't repeat for
    // this coupon.
    if (arrived) finishArrived(arrived.code);
  }, [arrived]);

  const create = (event: FormEvent) => {
    event.preventDefault();
    run(async () => {
      const input = readCouponForm(form);
      const problem = formProblem(input, mode === "seller");
      if (problem) return setOutcome({ ok: false, text: problem });
      // Clears the last message, so an old error doesn't stand beside a running attempt.
      setOutcome(null);
      const answer = await createV4Coupon(ownerId, input);
      if (answer.ok) return finish(answer.data.code);
      setOutcome({ ok: false, text: answer.reason });
      // coupons is the list from the render in which the form was submitted, so a coupon that
      // arrived during the wait isn't in known and is still noticed. A plain refusal is remembered
      // too, with no effect unless such a coupon arrives.
      setUnanswered({ code: normalizeCouponCode(input.code), known: coupons.map(({ id }) => id) });
    });
  };

  return (
    <form
      onSubmit={create}
      className={`grid grid-cols-1 gap-4 rounded-card border border-t-4 bg-white p-4 md:p-5 ${mode === "seller" ? "border-shop-line border-t-shop" : "border-proxy-line border-t-proxy"}`}
    >
      <div>
        <h2 className="text-lg">{say(heading)}</h2>
        <p className="mt-1 max-w-3xl text-muted text-sm">{say(note)}</p>
      </div>
      <CouponKindChoice mode={mode} value={form.kind} onChange={(kind) => change({ kind })} />
      <CouponFields mode={mode} form={form} onChange={change} />
      {form.kind === "category" && (
        <CouponDepartments
          chosen={form.categories}
          onChange={(categories) => change({ categories })}
        />
      )}
      <Checkbox checked={form.isPublic} onChange={(isPublic) => change({ isPublic })}>
        {t(
          "Show this coupon to buyers at checkout (otherwise only people who know the code can use it)",
          "চেকআউটে ক্রেতাদের এই কুপন দেখান (না হলে শুধু যাঁরা কোড জানেন, তাঁরাই নিতে পারবেন)",
        )}
      </Checkbox>
      {form.expires && form.expires < dhakaDayKey(Date.now()) && (
        <Notice tone="warning" role="status">
          {t(
            "The last day is over: nobody can use the coupon.",
            "শেষ দিন পেরিয়ে গেছে, কুপনটি কেউ নিতে পারবেন না।",
          )}
        </Notice>
      )}
      {twin && (
        <Notice tone="warning" role="status">
          {t(
            `${code} is already live. With two coupons of one code, buyers always get the better discount. Pause the other one, or choose another code.`,
            `${code} কুপন আগে থেকেই চালু। একই কোডে দুটি কুপন থাকলে ক্রেতা বেশি ছাড়টিই পান। আগেরটি বন্ধ করুন বা অন্য কোড দিন।`,
          )}
        </Notice>
      )}
      <div className="flex flex-wrap items-center gap-3">
        <BusyButton
          type="submit"
          color={mode === "seller" ? "shop" : "proxy"}
          busy={busy}
          busyText={t("Creating…", "তৈরি হচ্ছে…")}
        >
          {t("Create coupon", "কুপন তৈরি করুন")}
        </BusyButton>
        {outcome && (
          <p
            role="alert"
            className={`font-semibold text-sm ${outcome.ok ? "text-success" : "text-live"}`}
          >
            {say(outcome.text)}
          </p>
        )}
      </div>
    </form>
  );
}

const CATEGORIES = SHOP_DEPARTMENT_NAMES.filter((name) => name !== "Other");

type CouponDepartmentsProps = { chosen: string[]; onChange: (chosen: string[]) => void };

/** The departments that a coupon is limited to. */
function CouponDepartments({ chosen, onChange }: CouponDepartmentsProps) {
  // Only the label goes through named; chosen keeps the names from the list, whatever the
  // language.
  const { t, named } = useLang();
  return (
    <fieldset>
      <legend className="mb-1.5 font-semibold text-sm">{t("Categories", "ক্যাটাগরি")}</legend>
      <div className="flex flex-wrap gap-2">
        {CATEGORIES.map((name) => {
          const isChosen = chosen.includes(name);
          return (
            <button
              key={name}
              type="button"
              aria-pressed={isChosen}
              onClick={() =>
                onChange(isChosen ? chosen.filter((other) => other !== name) : [...chosen, name])
              }
              className={`min-h-9 rounded-full border px-3 text-sm pointer-coarse:min-h-11 ${isChosen ? "border-action bg-action text-action-on" : "border-line-strong bg-white hover:bg-alt"}`}
            >
              {named(name)}
            </button>
          );
        })}
      </div>
    </fieldset>
  );
}
