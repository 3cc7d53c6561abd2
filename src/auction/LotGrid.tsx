/*
 * Lays the lots out as a responsive grid of tiles, and draws eight placeholder tiles for the time
 * before they load. One `now` goes to each tile, so the whole grid counts from the same moment.
 */
import { Skeleton } from "../widgets/ListStates";
import { AuctionLotTile } from "./AuctionLotTile";
import type { AuctionListing } from "./auction-listing";

/**
 * Shared by the grid and its skeleton, so that both have the same columns at each screen width.
 */
const GRID = "grid grid-cols-2 gap-2 sm:gap-4 md:grid-cols-3 xl:grid-cols-4";

type LotGridProps = { lots: readonly AuctionListing[]; now: number };

export const LotGrid = ({ lots, now }: LotGridProps) => (
  <ul className={GRID}>
    {lots.map((lot) => (
      <li key={lot.id}>
        <AuctionLotTile lot={lot} now={now} />
      </li>
    ))}
  </ul>
);

/** As high as the tiles, so that nothing moves when the lots load. */
export const LotGridSkeleton = () => (
  <div className={GRID}>
    {[1, 2, 3, 4, 5, 6, 7, 8].map((tile) => (
      <div key={tile} className="rounded-card border border-line">
        <Skeleton className="aspect-square rounded-b-none" />
        <div className="space-y-2 p-3">
          <Skeleton className="h-10" />
          <Skeleton className="h-11 w-1/2" />
          <Skeleton className="mt-3 h-5" />
        </div>
      </div>
    ))}
  </div>
);
