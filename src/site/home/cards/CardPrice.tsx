import type { ReactNode } from "react";
import { useLang } from "../../../base/lang";

type CardPriceProps = {
  /** What kind of price it is, above it. */
  name?: string;
  /** A word before it, such as "From". */
  before?: string | false;
  price: string;
  /** The regular price, while it is reduced. */
  was?: string | false;
  /** Below it, such as the day of delivery. */
  note?: ReactNode;
  /** Explains the price to whoever points at it. */
  hint?: string;
};

export function CardPrice({ name, before, price, was, note, hint }: CardPriceProps) {
  const { t } = useLang();
  return (
    <div>
      {name && <p className="text-muted text-xs">{name}</p>}
      <p title={hint} className="flex flex-wrap items-baseline gap-x-1.5 tabular-nums">
        {before && <span className="text-muted text-xs">{before}</span>}
        <b className="text-lg">{price}</b>
        {was && (
          <s className="text-muted text-xs">
            <span className="sr-only">{t("was ", "আগে ")}</span>
            {was}
          </s>
        )}
      </p>
      {note && <p className="text-muted text-xs">{note}</p>}
    </div>
  );
}
