/*
 * Lists checkouts as folded rows that open into a CodCallCard. The function lineOf builds the
 * closed row, and its Call link marks the checkout as being worked on and unfolds the card in the
 * same click. The shared props go to both the row and the card. A new array or callback from the
 * parent makes the whole list render again, so these should stay the same between renders.
 */
import { type ComponentProps, memo } from "react";
import { formatTakaRounded } from "../../../lib/money";
import { telLink } from "../../../lib/phone";
import { timeAgo } from "../../../lib/time-text";
import { type CodBuyerFlag, codBuyerFlags } from "../../../order/cod/cod-buyer-flags";
import { type CodCheckout, isOpenCodCheckout } from "../../../order/cod/cod-checkout";
import { orderShortRef } from "../../../order/order-ref";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { CardList } from "../../../staff/kit/CardList";
import { FoldedRow } from "../../../staff/kit/FoldedRow";
import { LateBadge } from "../../../staff/kit/LateBadge";
import { CodCallCard } from "./CodCallCard";

type CodCardsProps = {
  shown: CodCheckout[];
  /** What to know about each buyer, by the key of the checkout. */
  flags: Record<string, CodBuyerFlag[]> | undefined;
} & Omit<ComponentProps<typeof CodCallCard>, "checkout" | "flags">;

/** Memoized, so that typing in the search stays fast. */
export const CodCards = memo(function CodCards({ shown, flags, ...rest }: CodCardsProps) {
  // Only the first row can start unfolded, and only if its checkout is still open, so a list of
  // finished checkouts starts fully folded.
  return (
    <CardList
      rows={shown}
      rowKey={({ key }) => key}
      card={(checkout, isFirst) => (
        <FoldedRow
          {...lineOf(checkout, rest)}
          isOpenAtFirst={isFirst && isOpenCodCheckout(checkout)}
        >
          <CodCallCard
            checkout={checkout}
            // Until the buyer's other orders are known, only what the checkout itself tells.
            flags={flags?.[checkout.key] ?? codBuyerFlags(checkout, null)}
            {...rest}
          />
        </FoldedRow>
      )}
    />
  );
});

/** The call opens the card: staff read its script and record the outcome there. */
function lineOf(
  checkout: CodCheckout,
  { now, onWork }: Pick<CodCardsProps, "now" | "onWork">,
): Omit<ComponentProps<typeof FoldedRow>, "children"> {
  const { key: id, orders, buyerName, buyerPhone, createdAt, stage, noAnswer } = checkout;
  const isOpen = isOpenCodCheckout(checkout);
  // Not set for a finished checkout or when telLink gives no link; the row then has no Call link.
  const call = isOpen && telLink(buyerPhone);
  const [first] = orders;
  // Facts that don't apply come out as false or undefined. A checkout with three orders names the
  // first and adds “2 more”. A cancelled one gets no amount.
  return {
    title: buyerName || "Guest buyer",
    marks: isOpen && <LateBadge since={createdAt} nowMs={now} />,
    facts: [
      buyerPhone || "No phone",
      `placed ${timeAgo(createdAt, now)}`,
      noAnswer > 0 && `${noAnswer}× no answer`,
      first && `${orderShortRef(first.id)} ${first.itemTitle}`,
      orders.length > 1 && `${orders.length - 1} more`,
    ],
    ...(stage !== "cancelled" && { amount: formatTakaRounded(checkout.totalCollectBdt) }),
    actions: (open) =>
      call && (
        <a
          href={call}
          onClick={() => {
            // The click isn't prevented, so the browser still follows the phone link.
            onWork({ id });
            open();
          }}
          className={BUTTON_PRIMARY_CLASS}
        >
          Call
        </a>
      ),
    next: stage === "give_up" ? "Cancel…" : "Details",
  };
}
