/*
 * Lays out a computed quote as a price breakdown: goods, handling, delivery and extras, then the
 * total. It calculates nothing itself. The amounts come from `quote`, while `terms` supplies the
 * yen rate in the goods label and helps to word the minimum. The closing paragraph depends on
 * `hasMin` first and on `meetsMin` second.
 */
import { formatTakaRounded, formatYenRounded } from "../../../../lib/money";
import { formatMinimum } from "../../../../quotation/business/messages";
import type { B2BQuote } from "../../../../quotation/business/quote";
import type { B2BTerms } from "../../../../quotation/business/terms";
import { DetailRow } from "../../../../staff/kit/DetailRow";
import { DialogPanel } from "../DeskDialog";

type PricePanelProps = { quote: B2BQuote; terms: B2BTerms };

/**
 * Each amount is rounded on its own for display, so the rows as shown need not add up exactly to
 * the total as shown. Extras of 0 leave their row out.
 */
export const PricePanel = ({ quote, terms }: PricePanelProps) => (
  <DialogPanel title="Price">
    <div>
      <DetailRow
        label={`Goods ${formatYenRounded(quote.goodsJpy)} × ৳${terms.yenRate}`}
        value={formatTakaRounded(quote.goodsBdt)}
      />
      <DetailRow label={`Handling ${quote.feePct}%`} value={formatTakaRounded(quote.handlingBdt)} />
      <DetailRow
        label={`Delivery ${quote.weightKg} kg × ${formatTakaRounded(quote.deliveryPerKgBdt)}`}
        value={formatTakaRounded(quote.deliveryBdt)}
      />
      {quote.extrasBdt > 0 && (
        <DetailRow label="Extra services" value={formatTakaRounded(quote.extrasBdt)} />
      )}
    </div>
    <p className="flex items-baseline justify-between gap-4 border-line border-t pt-2 text-console-heading">
      Total
      <b className="font-extrabold text-lg tabular-nums">{formatTakaRounded(quote.totalBdt)}</b>
    </p>
    {quote.hasMin &&
      (quote.meetsMin ? (
        <p className="font-medium text-success">Minimum reached — agreed rates apply.</p>
      ) : (
        <p className="font-medium text-live">
          Below the minimum by {formatMinimum(terms, quote.shortBy)} — below-minimum rates apply.
          Reaching it would save the customer {formatTakaRounded(quote.belowMinCostBdt)}.
        </p>
      ))}
  </DialogPanel>
);
