/*
 * Shows what the quotation adds up to and holds the buttons to save and print it. The figures come
 * calculated in studio.summary, so nothing is added up here. The rate field writes to the draft,
 * after which the summary arrives anew. Changes by a colleague are listed above the buttons, with
 * items described in words.
 */
import { formatTakaRounded, formatTakaSigned } from "../../../lib/money";
import { counted } from "../../../lib/words";
import { STUDIO_QUOTE } from "../../../quotation/studio-quote";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { ChangedByColleague } from "../../../staff/kit/ChangedByColleague";
import { DetailRow } from "../../../staff/kit/DetailRow";
import { BusyButton } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import { NumberField } from "../../../widgets/NumberField";
import type { Studio } from "./use-quote-studio";

/** Marks what isn't the usual figure. */
export const MANUAL = "[&_input]:border-[#F59E0B] [&_input]:bg-[#FFFBEB]";

type TotalsCardProps = { studio: Studio; todaysRate: number };

/** What a colleague may have changed meanwhile. */
const NAMES = {
  customer: "Customer",
  channel: "Channel",
  rate: "Taka for a yen",
  extras: "Extras",
  discount: "Discount",
  validDays: "Days it is valid",
  terms: "Terms",
  internalNote: "Internal note",
};

/** A colleague's items, told apart from one's own by their names and the total. */
function describeItems(items: unknown, totalWith: Studio["totalWith"]): string {
  // The items arrive as unknown, so STUDIO_QUOTE gives them the shape that the titles and
  // totalWith need. The total is worked out by the studio for their items, so two lists with the
  // same names can still be told apart by price.
  const theirs = STUDIO_QUOTE({ items }).items;
  const names = theirs.map(({ title }) => title).join(", ");
  return `${names} (total ${formatTakaRounded(totalWith(theirs))})`;
}

/** Totals at the chosen exchange rate, with buttons to save and print. */
export function TotalsCard({ studio, todaysRate }: TotalsCardProps) {
  const { draft, summary, stored, isUnsaved, running, problem } = studio;
  // discountBdt is a positive amount that is shown with a minus. pendingDelivery counts the items
  // whose delivery is still to be confirmed, which the note below the total points out.
  const { discountBdt, discount, pendingDelivery } = summary;
  // Lists only lines with both a name and an amount. "Packing" at 0 and an unnamed 500 are left
  // out, while a reduction of -200 stays because it isn't zero.
  const extras = draft.quote.extras.filter(({ label, amountBdt }) => label.trim() && amountBdt);
  // A new quotation can be saved even before any edit, as nothing is stored yet. A stored one can
  // be saved only with unsaved changes, and otherwise the button reads "Saved". Printing has no
  // such condition, so a draft can be printed too. While any action runs, both buttons are
  // disabled.
  return (
    <AdminCard className="grid grid-cols-1 gap-3 p-4">
      <RateField studio={studio} todaysRate={todaysRate} />
      <div>
        <DetailRow label="Items" value={formatTakaRounded(summary.itemsBdt)} />
        <DetailRow label="Delivery to Bangladesh" value={formatTakaRounded(summary.deliveryBdt)} />
        <DetailRow label="Zemora fee" value={formatTakaRounded(summary.feeBdt)} />
        {extras.map(({ label, amountBdt }, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two lines can have the same name.
          <DetailRow key={at} label={label} value={formatTakaSigned(amountBdt)} />
        ))}
        {discountBdt > 0 && (
          <DetailRow label={discount.label} value={formatTakaSigned(-discountBdt)} />
        )}
        <div className="mt-2 flex items-baseline justify-between border-line border-t pt-2">
          <span className="wrap-normal font-semibold text-console-heading">Total</span>
          <span
            aria-live="polite"
            className="font-extrabold text-console-heading text-xl tabular-nums"
          >
            {formatTakaSigned(summary.totalBdt)}
          </span>
        </div>
        {pendingDelivery > 0 && (
          <p className="mt-1 font-medium text-[#92400E]">
            + delivery to be confirmed for {counted(pendingDelivery, "item")}.
          </p>
        )}
      </div>
      <ChangedByColleague
        form={studio}
        names={{
          ...NAMES,
          items: ["Items", (items) => describeItems(items, studio.totalWith)],
        }}
      />
      <Problem text={problem} />
      <BusyButton
        busy={running === "save"}
        disabled={running !== null || (stored !== undefined && !isUnsaved)}
        onClick={studio.save}
        look={`${BUTTON_PRIMARY_CLASS} h-11!`}
      >
        {!stored ? "Save quotation" : isUnsaved ? "Save changes (customer link updates)" : "Saved"}
      </BusyButton>
      <BusyButton
        busy={running === "pdf"}
        disabled={running !== null}
        onClick={studio.print}
        look={BUTTON_SECONDARY_CLASS}
      >
        Download PDF
      </BusyButton>
    </AdminCard>
  );
}

function RateField({ studio: { draft, change }, todaysRate }: TotalsCardProps) {
  const { rate } = draft.quote;
  // Allows for tiny differences between decimal numbers. With 0.8 today, 0.800001 counts as the
  // same rate, while 0.81 is highlighted and brings up the button to return to today's rate.
  const isOther = Math.abs(rate - todaysRate) > 0.00001;
  // Clearing the field gives null, which is ignored: the draft keeps its last rate, so the totals
  // always have a number to work with.
  return (
    <div className="flex items-end gap-2">
      <NumberField
        label="Rate ৳ per ¥1"
        decimals
        value={rate}
        onChange={(typed) => typed !== null && change({ rate: typed })}
        className={`min-w-0 grow ${isOther ? MANUAL : ""}`}
      />
      {isOther && (
        <Button
          title={`Today's rate ${todaysRate}`}
          onClick={() => change({ rate: todaysRate })}
          className="max-md:h-11"
        >
          Use {todaysRate}
        </Button>
      )}
    </div>
  );
}
