/*
 * Shows an order's lines with photo, quantity, unit price and sum. The sum is lineBDT as the order
 * holds it, not qty times unitBDT, so rounding the shown unit price can't change it.
 */
import { formatTakaRounded } from "../../lib/money";
import { dailyItemImageSrc } from "../../platform/daily-item-image";
import { type PicksOrderLine, unconfirmedCosts } from "./picks-order";

/** The ordered items. */
export const PicksLines = ({ items }: { items: readonly PicksOrderLine[] }) => (
  <ul className="divide-y divide-line">
    {items.map((line, at) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two lines may be about one item.
      <li key={at} className="flex gap-3 py-3 first:pt-0">
        <PicksPhoto {...line} />
        <div className="min-w-0 grow text-sm">
          <p className="line-clamp-2 font-semibold">{line.name}</p>
          <p className="text-muted tabular-nums">
            Qty {line.qty} × {formatTakaRounded(line.unitBDT)}
          </p>
          <p className="text-muted text-xs">{unconfirmedCosts(line)}</p>
        </div>
        <b className="shrink-0 text-sm tabular-nums">{formatTakaRounded(line.lineBDT)}</b>
      </li>
    ))}
  </ul>
);

/**
 * The frame has a fixed size and doesn't shrink, so a line without an imageUrl shows an empty
 * square and its text stays level with the others. It needs just two fields, so it can be used
 * without a whole line.
 */
export const PicksPhoto = ({ imageUrl, name }: Pick<PicksOrderLine, "imageUrl" | "name">) => (
  <span className="size-16 shrink-0 overflow-hidden rounded-card bg-image-surface">
    {imageUrl && (
      <img src={dailyItemImageSrc(imageUrl)} alt={name} className="size-full object-cover" />
    )}
  </span>
);
