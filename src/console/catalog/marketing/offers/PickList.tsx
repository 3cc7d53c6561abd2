/*
 * Lists the items that can go into the offer, each with its picture, price and a checkbox. The
 * ticks live in the picks handed in: a row reports its item id through toggle, and the next render
 * shows the new state. Items without a final price stay visible but can't be ticked.
 */
import { ignoreDoubleTaps } from "../../../../lib/ignore-double-taps";
import { formatTakaRounded } from "../../../../lib/money";
import { dailyItemImageSrc } from "../../../../platform/daily-item-image";
import { EmptyState } from "../../../../staff/kit/EmptyState";
import { WhenLoaded } from "../../../../widgets/WhenLoaded";
import type { OfferedPick } from "./offer";
import type { OfferedPicks } from "./use-offered-picks";

/** Items to choose from for the letter. */
export function PickList({ picks }: { picks: OfferedPicks }) {
  // featured has to hold the very objects found in rows, because includes compares by identity. A
  // copy of a pick would be counted as selected in the legend while its row showed no tick.
  const { rows, featured, toggle } = picks;
  return (
    <fieldset className="grid min-w-0 grid-cols-1">
      <legend className="mb-1 font-semibold">Featured products ({featured.length} selected)</legend>
      <WhenLoaded of={picks} empty={<EmptyState text="No available items to feature." />}>
        <ul
          ref={ignoreDoubleTaps}
          className="max-h-80 divide-y divide-line overflow-y-auto rounded-card border border-line"
        >
          {rows.map((pick) => (
            <PickRow
              key={pick.item.id}
              pick={pick}
              isTicked={featured.includes(pick)}
              onToggle={toggle}
            />
          ))}
        </ul>
      </WhenLoaded>
    </fieldset>
  );
}

type PickRowProps = { pick: OfferedPick; isTicked: boolean; onToggle: (id: string) => void };

/**
 * Without a picture the src attribute is left out, as an empty one can make a browser request the
 * page itself.
 */
function PickRow({ pick: { item, priceBdt }, isTicked, onToggle }: PickRowProps) {
  // Only null means that there is no price; 0 would count as priced. This one check decides the
  // hint, the look, the checkbox and the text on the right.
  const isPriced = priceBdt !== null;
  return (
    <li>
      <label
        title={
          isPriced
            ? undefined
            : "No final price yet (needs the team delivery or the packed kg) — can't be emailed."
        }
        className={`flex min-h-14 items-center gap-3 px-3 py-2 ${isPriced ? "cursor-pointer hover:bg-[#F9FAFB]" : "opacity-60"}`}
      >
        <input
          type="checkbox"
          checked={isTicked}
          disabled={!isPriced}
          onChange={() => onToggle(item.id)}
          className="size-5 shrink-0 accent-console"
        />
        <img
          src={dailyItemImageSrc(item.images[0]) || undefined}
          alt=""
          loading="lazy"
          className="size-10 shrink-0 rounded-[9px] bg-image-surface object-cover"
        />
        <span className="min-w-0 flex-1 truncate">{item.name}</span>
        <span className="shrink-0 font-semibold tabular-nums">
          {isPriced ? formatTakaRounded(priceBdt) : "No price yet"}
        </span>
      </label>
    </li>
  );
}
