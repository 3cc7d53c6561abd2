import { formatTaka, formatYen } from "../../lib/money";
import { counted } from "../../lib/words";
import { yenToTakaRounded } from "../../pricing/quick-estimate";
import { useEffectiveYenRate } from "../../pricing/stored-pricing";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Notice } from "../../widgets/Notice";
import type { ImportedListing } from "../imported-listing";

/** The number of imported photos; `got` is null while they load. */
export type PhotoImport = { got: number | null; total: number };

function importLine({ got, total }: PhotoImport): string {
  if (got === null) return `Adding ${counted(total, "photo")}…`;
  return got === total
    ? `${counted(got, "photo")} added. Remove any that don’t show your own item.`
    : `${got} of ${total} photos added — add the rest from your phone.`;
}

type ImportedPanelProps = { listing: ImportedListing; photos: PhotoImport | null };

/** Names the page that the form was filled from, and what couldn't be imported. */
export function ImportedPanel({ listing, photos }: ImportedPanelProps) {
  const { sourceLabel, sourceUrl, sourcePriceJpy, originalDescription } = listing;
  const { rate } = useEffectiveYenRate();
  const taka = yenToTakaRounded(sourcePriceJpy, rate);
  return (
    <Notice tone="info" role="status" className="mb-4">
      <p>Filled from {sourceLabel}. Check every detail, then set your Taka price and stock.</p>
      {sourcePriceJpy > 0 && (
        <p className="mt-1">
          Price on {sourceLabel}: {formatYen(sourcePriceJpy)}
          {taka ? ` ≈ ${formatTaka(taka)} at today’s rate` : ""} — for reference only.
        </p>
      )}
      {photos && <p className="mt-1">{importLine(photos)}</p>}
      {originalDescription && (
        <details className="mt-1">
          <summary className="min-h-11 cursor-pointer py-3 font-semibold">
            Original description
          </summary>
          <p lang="ja" className="wrap-anywhere whitespace-pre-line">
            {originalDescription}
          </p>
        </details>
      )}
      <ExternalLink
        href={sourceUrl}
        className="inline-flex min-h-11 items-center font-semibold underline"
      >
        Open the {sourceLabel} page
      </ExternalLink>
    </Notice>
  );
}
