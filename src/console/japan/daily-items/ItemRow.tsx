/*
 * Draws one item as a table row with its marks, switches and buttons. ItemRow decides when the
 * costly content is rendered and FullRow draws it. The item isn't changed here: clicks go to the
 * handlers from the parent, and new props bring the result back. The status picks the row's look,
 * the pill colour and the main button from small lookup tables, with a fallback for a status they
 * don't list.
 */
import { Flag, Pencil, Trash2 } from "lucide-react";
import { memo, useDeferredValue } from "react";
import { formatYen } from "../../../lib/money";
import { ownValue } from "../../../lib/records";
import { CONDITION_LABELS, type DailyItem, isLikeNew } from "../../../picks/daily-item";
import { dailyItemImageSrc } from "../../../platform/daily-item-image";
import { Button } from "../../../staff/kit/Button";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, GREEN, GREY, RED } from "../../../staff/kit/pill-colors";
import type { RowAction } from "./change-daily-items";
import type { Prices } from "./daily-item-form";
import { CustomerPriceCell, IconWithNote, ItemSource, ItemWarnings, PostedMark } from "./ItemMarks";
import { OnSiteSwitch } from "./OnSiteSwitch";

/**
 * The handlers get the id or item as an argument, so the same functions can serve all rows. A new
 * closure for each row would defeat the memo of ItemRow.
 */
export type RowHandlers = {
  /**
   * Passes the wanted state, not a request to toggle.
   */
  onSelect: (id: string, isSelected: boolean) => void;
  onAct: (item: DailyItem, action: RowAction) => void;
  onEdit: (item: DailyItem) => void;
};

/**
 * ItemRow adds `isFirst` to these. The deferred value starts as `isFirst` and then becomes true in
 * a background render: a row with false shows an empty placeholder first, one with true is
 * complete at once. Changing `isFirst` later has no effect, as the start value counts only on
 * mounting.
 */
type ItemRowProps = RowHandlers & {
  item: DailyItem;
  /**
   * Undefined for an item without flags. An empty array would still show the flag icon, because
   * arrays are truthy.
   */
  flags: string[] | undefined;
  isSelected: boolean;
  canManage: boolean;
  prices: Prices;
};

/**
 * A status without an entry, such as "unavailable", gets a grey pill.
 */
const STATUS_COLORS = { available: GREEN, draft: AMBER, sold: RED };

/**
 * "available" has no entry and so gets the plain white look on narrower screens.
 */
const ROW_LOOKS = {
  draft: "bg-amber-50 shadow-[inset_3px_0_0_#F59E0B]",
  sold: "opacity-60 max-2xl:bg-white",
  unavailable: "opacity-60 max-2xl:bg-white",
};

/** The next step for each status. All other steps can be undone. */
const NEXT_STEPS: Record<string, [RowAction, label: string, note: string]> = {
  draft: ["publish", "Publish", "Publish — makes it live on the site"],
  available: ["sell", "Sold", "Mark as Sold"],
};
/**
 * The fallback for a status that NEXT_STEPS doesn't list, such as "sold" or "unavailable".
 */
const UNDO: (typeof NEXT_STEPS)[string] = ["undo", "Undo", "Mark Available again"];

/**
 * `min-w-0` lets a cell become narrower than its content, so a long name is clamped instead of
 * pushing the other columns aside.
 */
const CELL = "min-w-0 2xl:px-2";

/** Column widths, shared by head and rows. */
export const COLUMNS =
  "2xl:grid 2xl:grid-cols-[2.25rem_3.75rem_minmax(0,1fr)_7.25rem_7.75rem_5.25rem_5.25rem_7rem_3.25rem_6.25rem_4rem_4rem_10.25rem] 2xl:items-center";

/** Lets the browser skip rendering of rows that aren't visible. */
const LAZY =
  "[contain-intrinsic-size:auto_10rem] [content-visibility:auto] 2xl:[contain-intrinsic-size:auto_3.75rem]";

/** Laptops show the name above the facts, between the photo and the buttons. */
const LAPTOP =
  "lg:max-2xl:grid lg:max-2xl:grid-cols-[1.5rem_2.75rem_repeat(8,auto)_minmax(0,1fr)_auto_auto] lg:max-2xl:gap-y-0 lg:max-2xl:py-1 lg:max-2xl:*:row-start-2 lg:max-2xl:*:nth-[-n+2]:row-span-2 lg:max-2xl:*:nth-[-n+2]:row-start-1 lg:max-2xl:*:nth-3:col-span-9 lg:max-2xl:*:nth-3:row-start-1 lg:max-2xl:*:nth-[n+12]:row-span-2 lg:max-2xl:*:nth-[n+12]:row-start-1 lg:max-2xl:*:nth-12:col-start-12 lg:max-2xl:*:nth-13:col-start-13";

/**
 * For the edit and delete icons. Touch screens get a larger target, 2.75rem instead of 2.25rem.
 */
const ICON_BUTTON =
  "flex size-9 items-center justify-center rounded-[9px] text-console-muted hover:bg-alt hover:text-console-heading disabled:opacity-40 pointer-coarse:size-11";

/** A table row; on a phone a card. Memoized, because most rows don't change. */
export const ItemRow = memo(({ isFirst, ...row }: ItemRowProps & { isFirst: boolean }) =>
  useDeferredValue(true, isFirst) ? <FullRow {...row} /> : <tr className="block h-40 2xl:h-15" />,
);

/**
 * The number and order of the thirteen cells are fixed by the layout. COLUMNS lists thirteen
 * widths, and LAPTOP places cells by their number: 1, 2, 12 and 13 span both lines, 3 is the name
 * on the upper line, and 4 to 11 are the facts below it. A cell without content must therefore
 * still be put out. Whoever adds or moves a cell has to adapt both constants and HEADS in the
 * table.
 */
function FullRow({
  item,
  flags,
  isSelected,
  canManage,
  prices,
  onSelect,
  onAct,
  onEdit,
}: ItemRowProps) {
  // A `priceJPY` of 0 leaves its cell blank. `active` is independent of the status: when it is
  // false, "Archived" appears below whichever status pill is shown.
  const { id, name, images, marketplace, condition, priceJPY, status, active } = item;
  // A draft gets "publish", an available item "sell" and a sold one "undo". The button runs this
  // step for a click count below 2, which includes a key press, as that reports 0.
  const [step, label, note] = ownValue(NEXT_STEPS, status) ?? UNDO;
  return (
    <tr
      className={`${LAZY} ${COLUMNS} ${LAPTOP} border-line 2xl:min-h-15 max-2xl:flex max-2xl:flex-wrap max-2xl:items-center max-2xl:gap-x-3 max-2xl:gap-y-2 max-2xl:rounded-2xl max-2xl:border max-2xl:p-3 2xl:border-t ${ownValue(ROW_LOOKS, status) ?? "max-2xl:bg-white"}`}
    >
      <td className={CELL}>
        <input
          type="checkbox"
          aria-label={`Select ${name}`}
          checked={isSelected}
          onChange={({ target }) => onSelect(id, target.checked)}
          className="size-5 align-middle accent-console"
        />
      </td>
      <td className={CELL}>
        <Photos images={images} />
      </td>
      <td className={`max-2xl:grow max-2xl:basis-[calc(100%-8rem)] ${CELL}`}>
        <div className="flex items-center gap-1.5">
          <span
            title={name}
            className="line-clamp-2 min-w-0 font-semibold lg:max-2xl:line-clamp-1 text-console-heading"
          >
            {name}
          </span>
          {flags && (
            <IconWithNote note={flags.join(" · ")} label={`Flagged: ${flags.join(", ")}`}>
              <Flag size={14} aria-hidden="true" className="text-warning" />
            </IconWithNote>
          )}
        </div>
      </td>
      <td className={CELL}>
        <ItemSource item={item} />
      </td>
      <td className={`whitespace-nowrap ${CELL}`}>{marketplace}</td>
      <td className={CELL}>
        <Pill
          label={ownValue(CONDITION_LABELS, condition) ?? condition}
          {...(isLikeNew(item) ? GREEN : AMBER)}
        />
      </td>
      <td className={`whitespace-nowrap tabular-nums 2xl:text-right ${CELL}`}>
        {priceJPY > 0 && formatYen(priceJPY)}
      </td>
      <td className={`whitespace-nowrap tabular-nums 2xl:text-right ${CELL}`}>
        <CustomerPriceCell item={item} prices={prices} />
      </td>
      <td className={`max-2xl:empty:hidden ${CELL}`}>
        <ItemWarnings item={item} />
      </td>
      <td className={CELL}>
        <Pill label={status.toUpperCase()} {...(ownValue(STATUS_COLORS, status) ?? GREY)} />
        {!active && (
          <span
            title="Not on the site. Select it and press Publish to bring it back."
            className="block text-console-muted text-xs"
          >
            Archived
          </span>
        )}
      </td>
      <td className={`whitespace-nowrap ${CELL}`}>
        <PostedMark isPosted={item.postedToFacebook} where="Facebook" sign="f" />
        <PostedMark isPosted={item.postedToInstagram} where="Instagram" sign="IG" />
      </td>
      <td className={CELL}>
        <OnSiteSwitch
          name={name}
          isShown={item.showOnWebsite}
          disabled={!canManage}
          onClick={() => onAct(item, item.showOnWebsite ? "hide" : "show")}
        />
      </td>
      <td className={`max-2xl:ml-auto ${CELL}`}>
        <div className="flex items-center justify-end">
          <Button
            title={note}
            disabled={!canManage}
            // Ignore the second click of a double click: it would undo the first.
            onClick={({ detail }) => detail < 2 && onAct(item, step)}
          >
            {label}
          </Button>
          <button
            type="button"
            aria-label={`Edit ${name}`}
            title="Edit"
            disabled={!canManage}
            onClick={() => onEdit(item)}
            className={`ml-1 ${ICON_BUTTON}`}
          >
            <Pencil size={16} aria-hidden="true" />
          </button>
          <button
            type="button"
            aria-label={`Delete ${name}`}
            title="Delete"
            disabled={!canManage}
            onClick={() => onAct(item, "delete")}
            className={ICON_BUTTON}
          >
            <Trash2 size={16} aria-hidden="true" />
          </button>
        </div>
      </td>
    </tr>
  );
}

/**
 * Shows the first image and counts the rest: three images give the cover and "+2". Without images
 * just the empty square remains, which keeps the column aligned. The alt text is empty because the
 * name stands in the next cell.
 */
function Photos({ images: [cover, ...others] }: Pick<DailyItem, "images">) {
  return (
    <div className="relative size-11 lg:max-2xl:size-10 rounded-[9px] bg-image-surface">
      {cover && (
        <img
          src={dailyItemImageSrc(cover)}
          alt=""
          loading="lazy"
          className="size-full rounded-[9px] object-cover"
        />
      )}
      {others.length > 0 && (
        <span className="absolute -right-1 -bottom-1 rounded-full bg-console px-1 font-bold text-[10px] text-white leading-4">
          +{others.length}
        </span>
      )}
    </div>
  );
}
