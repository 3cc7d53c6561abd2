/*
 * Shows one return as a folded row for staff, with the whole return card inside. The row's facts
 * come from the request, while the buyer's name and phone come from the order, which is looked up
 * by its id. The same buyer text is used in the row and in the card.
 */
import type { ComponentProps } from "react";
import { formatTakaRounded } from "../../../lib/money";
import { ownValue } from "../../../lib/records";
import { timeAgo } from "../../../lib/time-text";
import { useV4Order } from "../../../order/live-orders";
import { RETURN_REASON_LABELS, RETURN_STATUS_LABELS } from "../../../order/return-request";
import { ReturnCard } from "../../../order/returns/ReturnCard";
import { FoldedRow } from "../../../staff/kit/FoldedRow";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER } from "../../../staff/kit/pill-colors";

/**
 * `parties` is left out because the row builds that text itself.
 */
type StaffReturnRowProps = Omit<ComponentProps<typeof ReturnCard>, "parties"> & {
  seller: string;
  /** Names the next step, such as "Decide". */
  next: string;
  isFirst: boolean;
};

export function StaffReturnRow({ seller, next, isFirst, ...card }: StaffReturnRowProps) {
  // These are read without being taken out of `card`, which is still passed on whole.
  const { request, now } = card;
  const { orderId, itemTitle, amountBdt, reason, status, createdAt } = request;
  const { value: order } = useV4Order(orderId);
  // Until the order loads this is just "Customer"; a missing phone leaves no space behind.
  const buyer = [order?.buyerName || "Customer", order?.buyerPhone].filter(Boolean).join(" ");
  return (
    <FoldedRow
      title={itemTitle || "Item"}
      marks={<Pill label={ownValue(RETURN_STATUS_LABELS, status)?.en ?? status} {...AMBER} />}
      facts={[
        buyer,
        `seller ${seller}`,
        ownValue(RETURN_REASON_LABELS, reason)?.en ?? reason,
        `asked ${timeAgo(createdAt, now)}`,
      ]}
      amount={formatTakaRounded(amountBdt)}
      next={next}
      isOpenAtFirst={isFirst}
    >
      <ReturnCard {...card} parties={`buyer ${buyer} · seller ${seller}`} />
    </FoldedRow>
  );
}
