/*
 * Shows the staged items in a card that unfolds, and copies the ticked ones into the quotation's
 * lines. The items come from a shared list, while the ticks and the open state live only in this
 * component. Adding goes in a fixed order: work out the new lines, put them into the form, clear
 * the ticks, mark the items as used and then report. Adding and deleting share one busy flag,
 * which disables the buttons for clearing and adding.
 */
import { Trash2 } from "lucide-react";
import { useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { formatYen } from "../../../lib/money";
import { counted } from "../../../lib/words";
import { deleteStaged, markStagedUsed } from "../../../older/quotation/change-staged";
import { quoteCategory } from "../../../older/quotation/line-pricing";
import { useStagedItems } from "../../../older/quotation/live-quotations";
import { MAX_QUOTE_ITEMS } from "../../../older/quotation/quotation";
import { type StagedQuoteItem, stagedCategory } from "../../../older/quotation/staged-item";
import { dailyItemImageSrc } from "../../../platform/daily-item-image";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import { type Report, toMessage } from "../../../staff/kit/DeskNotice";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER } from "../../../staff/kit/pill-colors";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { IconButton } from "../IconButton";
import { addStaged } from "./quote-lines";
import type { QuotationBuilderState } from "./use-quotation-builder";

/**
 * Used in both messages about a full quotation, so that they name the same number as the rule
 * itself.
 */
const LIMIT = `${MAX_QUOTE_ITEMS}-item limit`;

/** Says how many of the selected items were added. */
const outcomeOf = (taken: number, wanted: number) =>
  taken < wanted
    ? { ok: false, text: `Added ${taken} of ${wanted} selected — hit the ${LIMIT}.` }
    : { ok: true, text: `Added ${counted(taken, "staged item")} to the quotation.` };

/**
 * The builder supplies the current lines and the function to change them; report shows the outcome
 * to staff.
 */
type StagedItemsProps = { builder: QuotationBuilderState; report: Report };

/**
 * Items that the team has sent from shop pages with the browser extension. Staff can add them to
 * the quotation.
 */
export function StagedItems({ builder: { form, editLines }, report }: StagedItemsProps) {
  const staged = useStagedItems();
  // Read even while the card is closed, because the button shows the number of staged items as a
  // badge.
  const { rows } = staged;
  const [isOpen, setIsOpen] = useState(false);
  // Holds ids and not items, so a tick stays valid when the list delivers new objects for the same
  // items.
  const [ticked, setTicked] = useState<readonly string[]>([]);
  const { busy, run } = useBusy();
  // Matches the ticks against the current rows. An item that has left the list drops out here even
  // if its id is still ticked: with three ticks and one item gone, the button offers 2. The result
  // follows the order of the list, not the order of ticking.
  const wanted = rows.filter(({ id }) => ticked.includes(id));

  // Takes a list so that it serves both the bin button, with one item, and "Clear staged", with
  // all rows. Only a failure is reported.
  const remove = (items: StagedQuoteItem[]) =>
    run(async () => {
      const removed = await deleteStaged(items);
      if (!removed.ok) report(toMessage(removed, ""));
    });

  const addStagedItems = () =>
    run(async () => {
      // Gives the complete new list of lines and the items that found a place. The item limit can
      // make "taken" shorter than "wanted", so the steps below must use "taken".
      const { lines, taken } = addStaged(form.lines, wanted);
      // Nothing fitted, so the lines and the ticks stay as they are. Staff can remove a line and
      // press the button again without ticking anew.
      if (taken.length === 0) {
        return report({ ok: false, text: `Can't add — already at the ${LIMIT}.` });
      }
      // The updater ignores its argument because the new list was already built from the form's
      // lines just above.
      editLines(() => lines);
      // Clears every tick, including those of items that did not fit; these have to be ticked
      // again.
      setTicked([]);
      // Marks only the items that were really added, so those beyond the limit are not used up.
      await markStagedUsed(taken);
      // With 5 wanted and 2 taken this says "Added 2 of 5 selected" and counts as a failure,
      // although two lines were added. Only a full match counts as a success.
      report(outcomeOf(taken.length, wanted.length));
    });

  return (
    <AdminCard className="grid grid-cols-1 gap-3 p-4">
      <div className="flex flex-wrap items-center justify-between gap-2">
        <Button aria-expanded={isOpen} onClick={() => setIsOpen(!isOpen)}>
          Add from Staged Items
          {rows.length > 0 && <Pill label={String(rows.length)} {...AMBER} />}
          <span aria-hidden="true">{isOpen ? "▲" : "▼"}</span>
        </Button>
        {isOpen && rows.length > 0 && (
          <Button disabled={busy} onClick={() => remove(rows)}>
            Clear staged
          </Button>
        )}
      </div>
      {isOpen && (
        <WhenLoaded
          of={staged}
          failure="Could not load the staged items."
          isEmpty={rows.length === 0}
          empty={
            <p className="text-console-muted">
              No staged items. Use the "Send to Quotation" button in the Zemora browser extension
              while browsing a product page.
            </p>
          }
        >
          <ul
            ref={ignoreDoubleTaps}
            className="grid max-h-80 grid-cols-1 divide-y divide-line overflow-y-auto rounded-card border border-line"
          >
            {rows.map((item) => (
              <li key={item.id} className="flex items-center gap-2 px-2">
                <StagedItem
                  item={item}
                  checked={ticked.includes(item.id)}
                  onChange={(checked) =>
                    setTicked(
                      checked ? [...ticked, item.id] : ticked.filter((id) => id !== item.id),
                    )
                  }
                />
                <IconButton
                  title="Remove from staging"
                  Icon={Trash2}
                  onClick={() => remove([item])}
                />
              </li>
            ))}
          </ul>
          <Button
            primary
            disabled={wanted.length === 0 || busy}
            onClick={addStagedItems}
            className="justify-self-start"
          >
            Add {wanted.length > 0 && `${wanted.length} `}Selected to Quotation
          </Button>
        </WhenLoaded>
      )}
    </AdminCard>
  );
}

type StagedItemProps = {
  item: StagedQuoteItem;
  checked: boolean;
  onChange: (checked: boolean) => void;
};

/**
 * The label wraps the whole row, so a click on the picture or the name ticks the box as well. The
 * tick itself is kept by the parent. The picture has an empty alt text because the name stands
 * right beside it, and an item without a picture shows a dash.
 */
const StagedItem = ({ item, checked, onChange }: StagedItemProps) => (
  <label className="flex min-w-0 grow items-center gap-3 py-2">
    <input
      type="checkbox"
      checked={checked}
      onChange={({ target }) => onChange(target.checked)}
      className="size-5 shrink-0 accent-console"
    />
    <span className="flex size-11 shrink-0 items-center justify-center overflow-hidden rounded-[7px] bg-image-surface">
      {item.imageUrl ? (
        <img
          src={dailyItemImageSrc(item.imageUrl)}
          alt=""
          loading="lazy"
          className="size-full object-contain"
        />
      ) : (
        "—"
      )}
    </span>
    <span className="min-w-0">
      <span className="line-clamp-2 font-medium text-console-heading">{item.productName}</span>
      <span className="text-console-muted text-xs tabular-nums">
        {quoteCategory(stagedCategory(item)).label} · {formatYen(item.priceJPY)}
      </span>
    </span>
  </label>
);
