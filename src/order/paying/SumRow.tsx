import { formatTaka } from "../../lib/money";

type SumRowProps = {
  name: string;
  amountBdt: number;
  /** Is taken off the rows above it. */
  off?: boolean;
  className?: string;
};

/** One line of a sum: a name, and an amount below the others. */
export const SumRow = ({ name, amountBdt, off = false, className = "" }: SumRowProps) => (
  <div className={`flex justify-between gap-4 ${className}`}>
    <dt>{name}</dt>
    <dd className="keep-clear whitespace-nowrap tabular-nums">
      {off && amountBdt > 0 && "−"}
      {formatTaka(amountBdt)}
    </dd>
  </div>
);
