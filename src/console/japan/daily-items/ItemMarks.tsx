/*
 * Small read-only pieces that show facts about an item inside a table row: origin, price, warnings
 * and where it was posted. They keep no state and work from their props. The icon and letter marks
 * carry their meaning in a title and an ARIA label, as the sign alone doesn't explain itself.
 */
import { TriangleAlert, Truck } from "lucide-react";
import type { ReactNode } from "react";
import { formatTakaRounded } from "../../../lib/money";
import type { DailyItem } from "../../../picks/daily-item";
import { pickBuyInfo } from "../../../picks/pick-buy";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, BLUE, GREY, VIOLET } from "../../../staff/kit/pill-colors";
import type { Prices } from "./daily-item-form";

/**
 * A source other than "extension" counts as manual. The review pill comes in addition to the
 * source, and an empty `addedByName` reads as "a seller".
 */
export const ItemSource = ({ item: { source, review, addedByName } }: { item: DailyItem }) => (
  <div className="flex flex-wrap gap-1">
    {source === "extension" ? (
      <Pill label="Extension" {...BLUE} />
    ) : (
      <Pill label="Manual" {...GREY} />
    )}
    {review === "pending" && (
      <span title={`Sent by ${addedByName || "a seller"} — check it, then publish`}>
        <Pill label="Seller · review" {...VIOLET} />
      </span>
    )}
  </div>
);

/** The current price on the item's page, not the stored one. */
export function CustomerPriceCell({
  item,
  prices: { pricing, rate },
}: {
  item: DailyItem;
  prices: Prices;
}) {
  // A missing offer and an offer that isn't `instant` lead to the same "No Buy now" pill, so a
  // price never shows without instant buying.
  const { offer } = pickBuyInfo(pricing, item, rate);
  if (offer?.instant) {
    return <b className="text-console-heading">{formatTakaRounded(offer.priceBdt)}</b>;
  }
  return (
    <>
      <span title="Delivery can't be priced yet, so customers see 'Ask the final price' instead of Buy now. Edit the pick and set the packed weight (kg).">
        <Pill label="No Buy now" {...AMBER} />
      </span>
      <span className="text-console-muted text-xs 2xl:block lg:max-2xl:ml-1">add packed kg</span>
    </>
  );
}

/**
 * Puts out nothing when neither flag is set. That leaves the table cell empty, which ItemRow
 * relies on to hide it on narrower screens.
 */
export const ItemWarnings = ({ item: { needsCustoms, isBig } }: { item: DailyItem }) =>
  (needsCustoms || isBig) && (
    <div className="flex gap-1">
      {needsCustoms && (
        <IconWithNote note="Bangladesh customs may apply">
          <TriangleAlert size={15} aria-hidden="true" className="text-warning" />
        </IconWithNote>
      )}
      {isBig && (
        <IconWithNote note="Delivery cost confirmed after size/weight check">
          <Truck size={15} aria-hidden="true" className="text-console-muted" />
        </IconWithNote>
      )}
    </div>
  );

type IconWithNoteProps = { note: string; label?: string; children: ReactNode };

/**
 * `note` has to stay in front of `label` in the pattern, because the default of `label` reads it.
 * Pass a label when the spoken text should differ from the tooltip.
 */
export const IconWithNote = ({ note, label = note, children }: IconWithNoteProps) => (
  <span role="img" aria-label={label} title={note} className="shrink-0">
    {children}
  </span>
);

type PostedProps = { isPosted: boolean; where: string; sign: string };

/**
 * The sign looks the same in both states apart from its colours, so the note spells the state out,
 * such as "Not posted to Facebook".
 */
export function PostedMark({ isPosted, where, sign }: PostedProps) {
  const note = `${isPosted ? "Posted" : "Not posted"} to ${where}`;
  return (
    <span
      role="img"
      aria-label={note}
      title={note}
      className={`mr-1 inline-flex size-5 items-center justify-center rounded font-bold text-[10px] ${isPosted ? "bg-console text-white" : "bg-[#F3F4F6] text-console-faint"}`}
    >
      {sign}
    </span>
  );
}
