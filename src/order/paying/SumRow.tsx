import { formatTaka } from "../../lib/money";

type SumRowProps = {
  name: string;
  amountBdt: number;
  /** Shows the amount as a deduction. */
  off?: boolean;
  className?: string;
};

/** One line of a calculation: a label and an aligned amount. */
export const SumRow = ({ name, amountBdt, off = false, className = "" }: SumRowProps) => (
  <div className={`flex justify-between gap-4 ${className}`}>
    <dt>{name}</dt>
    <dd className="never-covered whitespace-nowrap tabular-nums">
      {off && amountBdt > 0 && "−"}
      {formatTaka(amountBdt)}
    </dd>
  </div>
);
