import type { AuctionDealStep } from "../deal-step";

const DEAL_STEPS: { key: AuctionDealStep; label: string }[] = [
  { key: "details", label: "Delivery details" },
  { key: "payment", label: "Payment" },
  { key: "shipping", label: "Shipping" },
  { key: "receive", label: "Receive" },
  { key: "rate", label: "Rate" },
];

type DealProgressProps = {
  current: AuctionDealStep;
  /** It is paid, but nobody knows yet where to send it. */
  lacksAddress: boolean;
};

/** The way of a won lot, and how far it has come. */
export function DealProgress({ current, lacksAddress }: DealProgressProps) {
  const found = DEAL_STEPS.findIndex(({ key }) => key === current);
  const reached = found < 0 ? DEAL_STEPS.length : found;
  const isCurrent = (at: number) => at === (lacksAddress ? 0 : reached);
  const isDone = (at: number) => at < reached && !isCurrent(at);
  return (
    <ol aria-label="Transaction progress" className="flex gap-1 sm:gap-2">
      {DEAL_STEPS.map(({ key, label }, at) => (
        <li
          key={key}
          aria-current={isCurrent(at) ? "step" : undefined}
          className={`${at === 0 ? "" : "max-sm:flex-none"} flex-1 border-t-4 pt-1.5 text-xs sm:text-sm ${isDone(at) ? "border-success" : isCurrent(at) ? "border-auction font-semibold" : "border-line text-muted"}`}
        >
          {at + 1}. {label}
          {isDone(at) && <span className="sr-only"> (done)</span>}
          {isCurrent(at) && <span className="sr-only"> (current step)</span>}
        </li>
      ))}
    </ol>
  );
}
