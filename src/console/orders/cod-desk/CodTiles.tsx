/*
 * Sums up the desk in tiles: checkouts by stage, recent confirmations and the fees that sellers
 * owe. Checkouts and fees arrive separately, so each tile shows dots only while its own source is
 * null.
 */
import { formatTakaRounded as taka } from "../../../lib/money";
import { sumOf } from "../../../lib/numbers";
import { DAY_MS } from "../../../lib/time";
import { counted } from "../../../lib/words";
import { COD_MAX_NO_ANSWER } from "../../../order/cod/cod-calls";
import { type CodCheckout, countCodStages } from "../../../order/cod/cod-checkout";
import type { SellerBalance } from "../../../seller/seller-balance";
import { STAT_LINE_CLASS, StatTile } from "../../../staff/kit/StatTile";

type CodTilesProps = {
  /** Null until they have loaded. */
  checkouts: CodCheckout[] | null;
  fees: SellerBalance[] | null;
  now: number;
};

const LOADING = "…";

export function CodTiles({ checkouts, fees, now }: CodTilesProps) {
  const counts = checkouts && countCodStages(checkouts);
  // Counts back from now rather than from midnight: a confirmation 23 hours old still counts, even
  // if it was made yesterday.
  const confirmed = checkouts?.filter(
    ({ confirmedAtMs }) => confirmedAtMs !== null && now - confirmedAtMs < DAY_MS,
  ).length;
  // Taken out of the total below and named in the note instead. Of 900 owed with 200 for returns,
  // the tile shows 700 and the note adds 200.
  const cameBackBdt = sumOf(fees ?? [], (fee) => fee.cameBackBdt);
  const cameBack = cameBackBdt > 0 ? ` · + ${taka(cameBackBdt)} for returned orders` : "";
  // Only a count that hasn't loaded shows dots. Zero is shown as a number, but without the colour.
  const tile = (label: string, count: number | undefined, color?: string, note?: string) => (
    <StatTile
      label={label}
      value={count ?? LOADING}
      {...(count && color && { color })}
      {...(note && { note })}
    />
  );
  return (
    <div className={STAT_LINE_CLASS}>
      {tile("To call now", counts?.to_call, "#B45309")}
      {tile("Call again", counts?.retry, undefined, "No answer yet")}
      {tile("Cancel now", counts?.give_up, "#B91C1C", `${COD_MAX_NO_ANSWER} calls, no answer`)}
      {tile("Confirmed today", confirmed, "#15803D")}
      <StatTile
        label="COD fees sellers owe"
        value={
          fees ? taka(sumOf(fees, ({ codFeesOwedBdt }) => codFeesOwedBdt) - cameBackBdt) : LOADING
        }
        note={fees && `${counted(fees.length, "seller")}${cameBack}`}
      />
    </div>
  );
}
