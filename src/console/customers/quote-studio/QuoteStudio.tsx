/*
 * Lays out the editor and connects its cards to one shared state. useQuoteStudio owns the draft,
 * the calculated lines and summary, and the stored quotation. The cards read from it and send
 * their edits back through change, for fields of the quotation, or edit, for the list of items.
 * Sending and ordering appear only when the draft has been saved.
 */
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { formatRecentDate } from "../../../lib/dhaka-dates";
import { formatTakaRounded, formatTakaSigned } from "../../../lib/money";
import type { QuoteVersion } from "../../../quotation/operations";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, GREY } from "../../../staff/kit/pill-colors";
import { RestoredNotice } from "../../../widgets/RestoredNotice";
import { CustomerCard } from "./CustomerCard";
import { ExtrasCard } from "./ExtrasCard";
import { ItemCard } from "./ItemCard";
import { QuoteOrderCard } from "./QuoteOrderCard";
import { SendCard } from "./SendCard";
import { addStudioItem, changeStudioItem, removeStudioItem } from "./studio-draft";
import { TotalsCard } from "./TotalsCard";
import { type Studio, type StudioStart, useQuoteStudio } from "./use-quote-studio";

/**
 * Everything but today's rate goes on to useQuoteStudio. The rate is only for TotalsCard, which
 * compares it with the rate in the quotation.
 */
type QuoteStudioProps = StudioStart & {
  /** Taka per Yen, as used on the website today. */
  todaysRate: number;
};

/** The editor of a quotation: customer and items beside the totals. */
export function QuoteStudio({ todaysRate, ...start }: QuoteStudioProps) {
  const studio = useQuoteStudio(start);
  const { draft, edit, change, lines, stored, isUnsaved } = studio;
  // The keys run parallel to quote.items: keys[at] belongs to items[at]. Whatever adds or removes
  // an item must do the same to its key.
  const { quote, keys } = draft;
  // The share message and the order link belong to the stored version. While the draft differs
  // from it, those cards are hidden, so staff can't send or order prices other than the ones on
  // screen.
  const isReady = stored && !isUnsaved;
  // Items are changed and removed by key, on the draft that edit passes in, so a change still
  // reaches its item if the positions have shifted. The last item gets no onRemove, which keeps at
  // least one in the list. On narrow screens, where the totals come after the form, a bar at the
  // bottom shows the total and jumps down to them.
  return (
    <>
      <Head studio={studio} />
      <div className="grid grid-cols-1 items-start gap-4 lg:grid-cols-[minmax(0,1fr)_22rem]">
        <div className="grid grid-cols-1 gap-4">
          <RestoredNotice form={studio} look={BUTTON_SECONDARY_CLASS} />
          <CustomerCard quote={quote} onChange={change} />
          {quote.items.map((item, at) => {
            // Stays with the item when its position changes. With keys 1, 2 and 3, removing the
            // second leaves 1 and 3, so the third card moves up with its own fields and focus. The
            // position as key would hand it the removed card's.
            const key = keys[at] ?? 0;
            return (
              <ItemCard
                key={key}
                at={at}
                item={item}
                line={lines[at] ?? null}
                onChange={(changes) => edit((now) => changeStudioItem(now, key, changes))}
                onRemove={
                  keys.length > 1 ? () => edit((now) => removeStudioItem(now, key)) : undefined
                }
              />
            );
          })}
          <Button onClick={() => edit(addStudioItem)} className="justify-self-start">
            Add item
          </Button>
          <ExtrasCard quote={quote} onChange={change} />
          <a
            href="#total"
            className="sticky bottom-3 flex min-h-11 items-center justify-between rounded-2xl bg-console px-4 text-white lg:hidden"
          >
            Total
            <b className="font-extrabold text-base tabular-nums">
              {formatTakaSigned(studio.summary.totalBdt)} ↓
            </b>
          </a>
        </div>
        <div id="total" className="grid scroll-mt-4 grid-cols-1 gap-4 lg:sticky lg:top-bar">
          <TotalsCard studio={studio} todaysRate={todaysRate} />
          {isReady && <SendCard studio={studio} stored={stored} />}
          {isReady && <QuoteOrderCard studio={studio} stored={stored} />}
          {stored && stored.versions.length > 0 && <VersionsCard versions={stored.versions} />}
        </div>
      </div>
    </>
  );
}

/**
 * The version pill starts at revision 2, since a first version has nothing before it. Status and
 * the duplicate button need a stored quotation, but the mark for unsaved changes can appear on a
 * new one too.
 */
function Head({ studio: { stored, isUnsaved, duplicate } }: { studio: Studio }) {
  return (
    <header className="grid gap-1">
      <Link
        to={consolePaths.quoteLeads}
        className="inline-flex min-h-9 items-center justify-self-start text-console-muted hover:underline pointer-coarse:min-h-11"
      >
        ← All quotations
      </Link>
      <div className="flex flex-wrap items-center gap-2">
        <h1 className="font-extrabold text-console-heading text-lg">
          {stored ? `Quotation ${stored.quoteNumber}` : "New quotation"}
        </h1>
        {stored && stored.revision > 1 && <Pill label={`v${stored.revision}`} {...GREY} />}
        {stored && (
          <span className="capitalize">
            <Pill label={stored.status} {...GREY} />
          </span>
        )}
        {isUnsaved && <Pill label="Unsaved changes" {...AMBER} />}
        {stored && (
          <Button onClick={duplicate} className="sm:ml-auto">
            Duplicate
          </Button>
        )}
      </div>
      <p className="text-console-muted">
        Starts from the website price. Type over any number after your negotiation — it is marked{" "}
        <b>manual</b> and can be reset.
      </p>
    </header>
  );
}

/**
 * The parts are filtered before they are joined, so an empty date leaves no loose separator: "v2"
 * and a total are then joined by a single dot. Revisions serve as keys and must differ within the
 * list.
 */
const VersionsCard = ({ versions }: { versions: QuoteVersion[] }) => (
  <AdminCard className="grid grid-cols-1 gap-2 p-4">
    <h2 className="text-base text-console-heading">Earlier versions</h2>
    <ul className="grid gap-1 tabular-nums">
      {versions.map(({ revision, totalBdt, atMs }) => (
        <li key={revision}>
          {[`v${revision}`, formatTakaRounded(totalBdt), formatRecentDate(atMs, false, true)]
            .filter(Boolean)
            .join(" · ")}
        </li>
      ))}
    </ul>
  </AdminCard>
);
