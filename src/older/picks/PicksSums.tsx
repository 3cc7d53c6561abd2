/*
 * Shows subtotal, delivery and total as a list of labelled amounts, formatting what it is given
 * without adding anything up.
 */
import { formatTakaRounded } from "../../lib/money";

type PicksSumsProps = {
  /** The label of the first row. */
  first?: string;
  /** Shown after "Delivery". */
  delivery?: string | undefined;
  /**
   * The label of the last row, not its amount, which is grandTotalBDT.
   */
  total: string;
  /**
   * The caller must pass a grand total that already includes the fee.
   */
  sums: { subtotalBDT: number; deliveryFeeBDT: number; grandTotalBDT: number };
};

/** The total of the items and their delivery. */
export function PicksSums({ first = "Subtotal", delivery, total, sums }: PicksSumsProps) {
  const { subtotalBDT, deliveryFeeBDT, grandTotalBDT } = sums;
  // Only a fee of exactly 0 reads "Free".
  const fee = deliveryFeeBDT === 0 ? "Free" : formatTakaRounded(deliveryFeeBDT);
  return (
    <dl className="grid gap-1.5 border-line border-t pt-3 text-sm tabular-nums">
      <Row label={first} value={formatTakaRounded(subtotalBDT)} />
      <Row label={delivery ? `Delivery (${delivery})` : "Delivery"} value={fee} />
      <div className="font-bold text-base">
        <Row label={total} value={formatTakaRounded(grandTotalBDT)} />
      </div>
    </dl>
  );
}

/**
 * The amount keeps its width, so a long label wraps instead.
 */
const Row = ({ label, value }: { label: string; value: string }) => (
  <div className="flex justify-between gap-4">
    <dt className="min-w-0">{label}</dt>
    <dd className="shrink-0">{value}</dd>
  </div>
);
