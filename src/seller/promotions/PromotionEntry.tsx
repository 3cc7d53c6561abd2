/*
 * Draws one promotion as a list row with its discount, name, state, period and product count, plus
 * a button to end it while it is running or scheduled. State is not stored here: it is worked out
 * on each render from the promotion and the `now` prop, so the row changes as the parent passes a
 * later time. Ending goes through endV4Promotion. Only the reason for a failure is kept in the
 * row; a success shows once the parent passes the changed promotion.
 */
import { useRef, useState } from "react";
import { useLang } from "../../base/lang";
import { formatDayMonthClock } from "../../lib/dhaka-dates";
import { focusElement } from "../../lib/focus";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { counted } from "../../lib/words";
import { isSaleActive, timeLeftLabel } from "../../pricing/sale";
import {
  PROMOTION_STATE_LABELS,
  type Promotion,
  type PromotionState,
  promotionState,
} from "../../shop/promotion";
import type { ShopProduct } from "../../shop/shop-product";
import { BusyButton } from "../../widgets/BusyButton";
import { Problem } from "../../widgets/FormError";
import { SellerChip, type SellerChipTone } from "../orders/SellerChip";
import { endV4Promotion } from "../run-promotions";

const TONES: Record<PromotionState, SellerChipTone> = {
  running: "green",
  scheduled: "blue",
  ended: "grey",
  cancelled: "grey",
};

type PromotionEntryProps = {
  promotion: Promotion;
  /** All of the seller's products; null while they load. */
  products: readonly ShopProduct[] | null;
  now: number;
};

/**
 * Gives the text that follows the product count, or an empty one when the promotion is neither
 * running nor scheduled. Each piece brings its own leading dot, so leaving a piece out leaves no
 * stray separator.
 */
function clockText({ promotion, products, now }: PromotionEntryProps): Sentence {
  const { id, startsAt, endsAt } = promotion;
  const state = promotionState(promotion, now);
  if (state === "scheduled")
    return {
      en: ` · starts in ${timeLeftLabel(startsAt - now)}`,
      bn: ` · ${timeLeftLabel(startsAt - now, true)} পর শুরু`,
    };
  if (state !== "running") return "";
  // A product counts only while its sale still carries this promotion's id. If a promotion has two
  // products and a later one takes over the first, this reads “1 on sale now”. While products are
  // null the count is left out, but an empty result is still an array and reads as 0.
  const onSale = products?.filter(
    ({ sale }) => sale?.promotionId === id && isSaleActive(sale, now),
  );
  const left = endsAt - now;
  return {
    en: `${onSale ? ` · ${onSale.length} on sale now` : ""} · ends in ${timeLeftLabel(left)}`,
    bn: `${onSale ? ` · এখন ${onSale.length}টিতে ছাড় চলছে` : ""} · আর ${timeLeftLabel(left, true)}`,
  };
}

/** A promotion, with a button to end it early. */
export function PromotionEntry(props: PromotionEntryProps) {
  const { bn, t, say } = useLang();
  const { promotion, now } = props;
  const { name, percentOff, startsAt, endsAt, productIds } = promotion;
  const state = promotionState(promotion, now);
  // Ended and cancelled rows are muted and offer no button.
  const isOpen = state === "running" || state === "scheduled";
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();
  const entry = useRef<HTMLLIElement>(null);

  const end = () =>
    run(async () => {
      // Cleared before the call, so that an old reason doesn't stay on screen during a retry or
      // after it succeeds.
      setProblem("");
      const answer = await endV4Promotion(promotion);
      if (!answer.ok) return setProblem(answer.reason);
      // The pressed button disappears, so the focus moves to the entry.
      focusElement(entry.current);
    });

  return (
    <li
      ref={entry}
      className={`wrap-anywhere outline-none flex flex-wrap items-center gap-x-4 gap-y-3 rounded-card border border-line p-4 ${isOpen ? "" : "text-muted"}`}
    >
      <span
        className={`rounded-card px-2.5 py-1.5 font-bold font-display text-lg tabular-nums ${isOpen ? "bg-live text-white" : "bg-image-surface"}`}
      >
        −{percentOff}%
      </span>
      <div className="grid min-w-0 grow basis-52 gap-1">
        <p className="flex flex-wrap items-center gap-2">
          <b>{name}</b>
          <SellerChip tone={TONES[state]}>{say(PROMOTION_STATE_LABELS[state])}</SellerChip>
        </p>
        <p className="text-muted text-sm tabular-nums">
          {formatDayMonthClock(startsAt, bn)} → {formatDayMonthClock(endsAt, bn)} ·{" "}
          {t(counted(productIds.length, "product"), `${productIds.length}টি পণ্য`)}
          {say(clockText(props))}
        </p>
        <Problem text={problem} />
      </div>
      {isOpen && (
        <BusyButton color="plain" size="small" busy={busy} onClick={end}>
          {state === "running" ? t("End now", "এখনই শেষ করুন") : t("Cancel", "বাতিল করুন")}
        </BusyButton>
      )}
    </li>
  );
}
