/*
 * Lets a seller fill in a discount, checks it and starts it under an id kept in the draft. The
 * draft belongs to the caller; only the errors, the problem text and the busy flag live here.
 * There are two ways to finish: submit gets an ok answer, or the stored promotion comes in through
 * the arrived prop. Both go through finish, which reports the promotion and then gives the draft a
 * new id for the next one.
 */
import { type FormEvent, type ReactNode, useEffect, useEffectEvent, useRef, useState } from "react";
import { useLang } from "../../base/lang";
import { formatDayMonthClock } from "../../lib/dhaka-dates";
import { focusElement, focusForm } from "../../lib/focus";
import { useBusy } from "../../lib/hooks";
import { parseWholeNumber } from "../../lib/numbers";
import type { Bilingual, Sentence } from "../../lib/sentence";
import { counted } from "../../lib/words";
import {
  MAX_PROMOTION_DAYS,
  MAX_PROMOTION_NAME,
  type Promotion,
  type PromotionErrors,
  validatePromotion,
} from "../../shop/promotion";
import { LISTED_STATUSES, type ShopProduct } from "../../shop/shop-product";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Checkbox } from "../../widgets/Checkbox";
import { FormError, Problem } from "../../widgets/FormError";
import { TextField } from "../../widgets/TextField";
import { type NewPromotion, newPromotionId, startV4Promotion } from "../run-promotions";
import { PromotionProducts } from "./PromotionProducts";
import { type PromotionDraft, promotionFormOf, type usePromotionDraft } from "./promotion-draft";

/**
 * Matches invalid fields as well as error texts. querySelector returns the first match in document
 * order, so the topmost fault wins.
 */
const FAULT = "[aria-invalid=true], [role=alert]";

/**
 * Text and not numbers, because they are compared with and written into the draft's percent, which
 * holds what the field shows.
 */
const PROMOTION_PRESETS = ["10", "15", "20", "25", "30", "50"];

type PromotionEditorProps = {
  sellerId: string;
  products: readonly ShopProduct[];
  /**
   * Value and setter come from the caller, so the typed values are not lost with this component's
   * own state.
   */
  draft: ReturnType<typeof usePromotionDraft>;
  /** The stored promotion, in case its answer got lost. */
  arrived: Promotion | undefined;
  /** Receives the message about the new promotion. */
  onDone: (text: Bilingual) => void;
  onCancel: () => void;
};

/**
 * Whether it starts now is passed separately, because the draft decides it. A scheduled promotion
 * names its start time, and one that starts now its products and percentage.
 */
function doneText(promotion: NewPromotion, isFromNow: boolean): Bilingual {
  const { name, percentOff, startsAt, productIds } = promotion;
  return isFromNow
    ? {
        en: `“${name.trim()}” is live — ${counted(productIds.length, "product")} now ${percentOff}% off.`,
        bn: `“${name.trim()}” চালু হয়েছে। ${productIds.length}টি পণ্যে এখন ${percentOff}% ছাড়।`,
      }
    : {
        en: `“${name.trim()}” is scheduled for ${formatDayMonthClock(startsAt)}.`,
        bn: `“${name.trim()}” শুরু হবে ${formatDayMonthClock(startsAt, true)}।`,
      };
}

/** The form to plan and start a promotion. */
export function PromotionEditor({
  sellerId,
  products,
  draft: { value: draft, set },
  arrived,
  onDone,
  onCancel,
}: PromotionEditorProps) {
  const { t } = useLang();
  const [errors, setErrors] = useState<PromotionErrors>({});
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();
  const form = useRef<HTMLFormElement>(null);
  // Has to be an effect, since the marks it looks for are in the DOM only once the new errors are
  // rendered. Without a marked element the focus stays where it is.
  useEffect(() => {
    const fault = errors && form.current?.querySelector<HTMLElement>(FAULT);
    if (!fault) return;
    // Called optionally because some DOM implementations, such as jsdom, don't have it.
    fault.scrollIntoView?.({ block: "center" });
    focusElement(fault);
  }, [errors]);
  // Only products with a listed status can be chosen.
  const live = products.filter(({ status }) => LISTED_STATUSES.includes(status));
  // The draft may still hold a product that is no longer listed. With three chosen and one of them
  // delisted since, two are counted, shown and submitted, while the draft itself keeps all three.
  const productIds = draft.productIds.filter((id) => live.some((product) => product.id === id));
  // Merges into the current draft and not the one of this render, so two changes in a row don't
  // undo each other.
  const change = (changes: Partial<PromotionDraft>) =>
    set((current) => ({ ...current, ...changes }));

  // The message is built before the draft is reset. The percentage and dates stay for the next
  // promotion; the name and products are cleared.
  const finish = (promotion: NewPromotion) => {
    onDone(doneText(promotion, draft.isFromNow));
    change({ id: newPromotionId(), name: "", productIds: [] });
  };
  // finish is a new function on each render. As a plain dependency it would rerun the effect each
  // time; the effect event calls the latest one without being listed.
  const finishArrived = useEffectEvent(finish);
  useEffect(() => {
    // Holds back while a submit is running, because its own answer may finish the promotion. If
    // that answer fails though the promotion was stored, it is finished from here once busy ends.
    if (arrived && !busy) finishArrived(arrived);
  }, [arrived, busy]);

  const submit = (event: FormEvent) => {
    event.preventDefault();
    run(async () => {
      // Read once, so that the form is built and checked against the same moment.
      const now = Date.now();
      // The listed products replace the draft's own ids, so the check and the request see what the
      // seller sees.
      const typed = { ...promotionFormOf(draft, now), productIds };
      const found = validatePromotion(typed, now);
      // Set even when nothing is wrong, which removes the marks of an earlier try. Any key in the
      // result stops the submit.
      setErrors(found);
      setProblem("");
      if (Object.keys(found).length > 0) return;
      // The percentage is text up to here: "15" becomes 15. The fallback gives the field a number
      // should parsing return null.
      const promotion = { ...typed, percentOff: parseWholeNumber(typed.percentOff) ?? 0 };
      // A failed try leaves the draft's id as it was, so trying again sends the same id and not a
      // second promotion's. Only finish and cancel replace it.
      const answer = await startV4Promotion(sellerId, draft.id, promotion);
      if (!answer.ok) return setProblem(answer.reason);
      finish(promotion);
    });
  };

  // Gives up the id but keeps what was typed, so a later submit counts as a new promotion and not
  // as a retry of this one.
  const cancel = () => {
    change({ id: newPromotionId() });
    onCancel();
  };

  // noValidate turns off the browser's own checks, so the messages come from validatePromotion
  // alone.
  return (
    <form
      ref={form}
      noValidate
      onSubmit={submit}
      className="grid grid-cols-1 gap-5 rounded-card border border-line p-4 sm:p-5"
    >
      <h2 className="text-lg">{t("New discount", "নতুন ছাড়")}</h2>
      <TextField
        label={t("Name (buyers see it on the product)", "অফারের নাম (ক্রেতারা পণ্যের সাথে দেখবেন)")}
        placeholder={t("e.g. Eid Sale, Weekend Deal", "যেমন ঈদ অফার, ছুটির দিনের অফার")}
        maxLength={MAX_PROMOTION_NAME}
        value={draft.name}
        onChange={(name) => change({ name })}
        error={errors.name}
      />
      <Group legend={t("Discount", "ছাড়")} error={errors.percentOff}>
        <div className="flex flex-wrap items-center gap-2">
          {PROMOTION_PRESETS.map((percent) => (
            <button
              key={percent}
              type="button"
              aria-pressed={draft.percentOff.trim() === percent}
              onClick={() => change({ percentOff: percent })}
              className="min-h-11 min-w-14 rounded-card border border-line-strong px-3 font-semibold hover:bg-alt aria-pressed:border-ink aria-pressed:bg-ink aria-pressed:text-white"
            >
              {percent}%
            </button>
          ))}
          <span>{t("or", "বা")}</span>
          <TextField
            inputMode="numeric"
            aria-label={t("Percent off", "কত শতাংশ ছাড়")}
            value={draft.percentOff}
            onChange={(percentOff) => change({ percentOff })}
            className="w-18 [&_input]:text-right"
          />
          <span>{t("% off", "% ছাড়")}</span>
        </div>
      </Group>
      <Group
        legend={t(
          `When (up to ${MAX_PROMOTION_DAYS} days)`,
          `কখন (সর্বোচ্চ ${MAX_PROMOTION_DAYS} দিন)`,
        )}
        error={errors.dates}
      >
        <Checkbox checked={draft.isFromNow} onChange={(isFromNow) => change({ isFromNow })}>
          {t("Start now", "এখনই শুরু")}
        </Checkbox>
        <div className="grid grid-cols-1 gap-4 sm:grid-cols-2">
          {!draft.isFromNow && (
            <TextField
              label={t("Starts", "শুরু")}
              type="datetime-local"
              value={draft.starts}
              onChange={(starts) => change({ starts })}
            />
          )}
          <TextField
            label={t("Ends", "শেষ")}
            type="datetime-local"
            value={draft.ends}
            onChange={(ends) => change({ ends })}
          />
        </div>
      </Group>
      <Group
        legend={t(`Products (${productIds.length} chosen)`, `পণ্য (${productIds.length}টি বেছেছেন)`)}
        error={errors.products}
      >
        <PromotionProducts
          products={live}
          chosen={productIds}
          percentOff={draft.percentOff}
          onChoose={(ids) => change({ productIds: ids })}
        />
      </Group>
      <FormError text={problem} />
      <div ref={focusForm} className="flex flex-wrap gap-2">
        <BusyButton type="submit" color="shop" busy={busy} busyText={t("Saving…", "সেভ হচ্ছে…")}>
          {draft.isFromNow
            ? t("Start promotion", "অফার শুরু করুন")
            : t("Schedule promotion", "সময় ঠিক করে রাখুন")}
        </BusyButton>
        <button type="button" disabled={busy} onClick={cancel} className={buttonClass("plain")}>
          {t("Cancel", "বাতিল করুন")}
        </button>
      </div>
    </form>
  );
}

type GroupProps = { legend: string; error: Sentence | undefined; children: ReactNode };

/**
 * A fieldset, because one legend and one error belong to several controls. Its default minimum
 * width is that of its content, so min-w-0 lets it shrink on narrow screens.
 */
const Group = ({ legend, error = "", children }: GroupProps) => (
  <fieldset className="min-w-0">
    <legend className="mb-1.5 font-semibold text-sm">{legend}</legend>
    {children}
    <Problem text={error} className="mt-1.5" />
  </fieldset>
);
