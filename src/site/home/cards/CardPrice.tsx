import type { ReactNode } from "react";
import { useLang } from "../../../base/lang";

type CardPriceProps = {
  /** The kind of price, shown above it. */
  name?: string;
  /** A word before the price, such as "From". */
  before?: string | false;
  price: string;
  /** The regular price during a sale. */
  was?: string | false;
  /** Shown below the price, such as the delivery date. */
  note?: ReactNode;
  /** A tooltip that explains the price. */
  hint?: string;
};

export function CardPrice({ name, before, price, was, note, hint }: CardPriceProps) {
  const { t } = useLang();
  return (
    <div>
      {name && <p className="text-muted text-xs">{name}</p>}
      <p
        title={hint}
        className="wrap-break-word flex flex-wrap items-baseline gap-x-1.5 tabular-nums"
      >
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
