/*
 * Fills the side of the account dialog with what the terms mean in practice. The worked example
 * and the price sheet message follow the form, so they change while staff type. The rate warning
 * and the history belong to the saved account and are absent for a new one. Until the terms are
 * complete, the example gives way to a list of what is missing.
 */
import { formatDayMonth } from "../../../../lib/dhaka-dates";
import { formatTakaRounded, formatYenRounded } from "../../../../lib/money";
import type { B2BAccount, B2BAccountFields } from "../../../../quotation/business/account";
import { priceSheetMessage } from "../../../../quotation/business/messages";
import {
  type B2BTerms,
  hasMinimumOrder,
  rateValidity,
  termsChecklist,
} from "../../../../quotation/business/terms";
import { DetailRow } from "../../../../staff/kit/DetailRow";
import { DialogPanel } from "../DeskDialog";
import { workedExample } from "./worked-example";

/**
 * "form" holds the values being edited and "account" the saved record, null for a new account. The
 * expiry warning reads the saved terms, so it stays when a new date is typed and can go only once
 * that date is saved.
 */
type AccountAsideProps = { form: B2BAccountFields; account: B2BAccount | null; now: number };

/** Example prices for the terms, the customer's view of them, and earlier agreements. */
export const AccountAside = ({ form: { company, terms }, account, now }: AccountAsideProps) => (
  <>
    {account && rateValidity(account.terms, now) === "expired" && (
      <p className="font-semibold text-live">The saved yen rate has expired — agree a new one.</p>
    )}
    <Example terms={terms} />
    <DialogPanel title="Price sheet message">
      <p className="wrap-anywhere whitespace-pre-line text-xs">
        {priceSheetMessage(company, terms)}
      </p>
    </DialogPanel>
    {account && account.termsHistory.length > 0 && (
      <DialogPanel title="Terms history">
        <ul className="grid gap-1 text-xs tabular-nums">
          {account.termsHistory.slice(0, 6).map(({ atMs, by, terms: agreed }) => (
            <li key={atMs}>
              {formatDayMonth(atMs)} · {by} · ৳{agreed.yenRate}/¥ · {agreed.handlingFeePct}% ·{" "}
              {formatTakaRounded(agreed.deliveryPerKgBdt)}/kg
            </li>
          ))}
        </ul>
      </DialogPanel>
    )}
  </>
);

/**
 * Gets the edited terms, not the saved ones.
 */
function Example({ terms }: { terms: B2BTerms }) {
  // The checklist comes first, so no price is worked out from incomplete terms, such as a missing
  // yen rate.
  const missing = termsChecklist(terms);
  if (missing.length > 0) {
    return (
      <DialogPanel title="Worked example">
        <ul className="list-disc pl-4 font-medium text-live">
          {missing.map((text) => (
            <li key={text}>{text}</li>
          ))}
        </ul>
      </DialogPanel>
    );
  }
  // With a rate of 0.85, a minimum of ৳50,000, 8% handling and ৳1,200 per kg, the goods are
  // ¥58,824 and 10 kg. The total is 50,000 + 4,000 + 12,000 = ৳66,000. The rows for half the order
  // appear only if the terms have a minimum, since otherwise no order could fall below it.
  const { goodsJpy, weightKg, full, half } = workedExample(terms);
  return (
    <DialogPanel title="Worked example">
      <div>
        <DetailRow
          label={`${formatYenRounded(goodsJpy)} goods, ${weightKg} kg`}
          value={formatTakaRounded(full.totalBdt)}
          strong
        />
        <DetailRow
          label="Handling + delivery"
          value={`${formatTakaRounded(full.handlingBdt)} + ${formatTakaRounded(full.deliveryBdt)}`}
        />
        {hasMinimumOrder(terms) && (
          <>
            <DetailRow
              label="Half that order (below min)"
              value={formatTakaRounded(half.totalBdt)}
            />
            <DetailRow
              label="Extra for being below minimum"
              value={formatTakaRounded(half.belowMinCostBdt)}
            />
          </>
        )}
      </div>
    </DialogPanel>
  );
}
