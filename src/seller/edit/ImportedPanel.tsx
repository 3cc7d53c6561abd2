/*
 * Tells the seller where an imported form came from, what the item cost there and how the photo
 * import is going. The listing supplies the text and the source link, the current yen rate turns
 * the price into a rough Taka figure, and importLine words the photo progress. It only displays:
 * nothing here writes to the form.
 */
import { useLang } from "../../base/lang";
import { formatTaka, formatYen } from "../../lib/money";
import type { Bilingual } from "../../lib/sentence";
import { counted } from "../../lib/words";
import { yenToTakaRounded } from "../../pricing/quick-estimate";
import { useEffectiveYenRate } from "../../pricing/stored-pricing";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Notice } from "../../widgets/Notice";
import type { ImportedListing } from "../imported-listing";

/** The number of imported photos; `got` is null while they load. */
export type PhotoImport = { got: number | null; total: number };

/**
 * Covers three states: loading, complete and partial. With a total of 5, a null got reads "Adding
 * 5 photos…", 5 reads "5 photos added", and 3 reads "3 of 5 photos added" with a request to add
 * the rest.
 */
function importLine({ got, total }: PhotoImport): Bilingual {
  // Compared with null because 0 is a real result: it means loading has ended with no photo added.
  if (got === null)
    return { en: `Adding ${counted(total, "photo")}…`, bn: `${total}টি ছবি যোগ হচ্ছে…` };
  return got === total
    ? {
        en: `${counted(got, "photo")} added. Remove any that don’t show your own item.`,
        bn: `${got}টি ছবি যোগ হয়েছে। যেটিতে আপনার পণ্য নেই, সরিয়ে দিন।`,
      }
    : {
        en: `${got} of ${total} photos added — add the rest from your phone.`,
        bn: `${total}টির মধ্যে ${got}টি ছবি যোগ হয়েছে। বাকিগুলো ফোন থেকে দিন।`,
      };
}

/**
 * A null photos leaves the progress line out altogether, unlike a null got inside it, which means
 * that photos are still loading.
 */
type ImportedPanelProps = { listing: ImportedListing; photos: PhotoImport | null };

/** Names the page that the form was filled from, and what couldn't be imported. */
export function ImportedPanel({ listing, photos }: ImportedPanelProps) {
  const { t, say } = useLang();
  const { sourceLabel, sourceUrl, sourcePriceJpy, originalDescription } = listing;
  const { rate } = useEffectiveYenRate();
  // A falsy amount drops just the Taka part, and the yen price still shows. The whole price line
  // is hidden when the yen price isn't above zero.
  const taka = yenToTakaRounded(sourcePriceJpy, rate);
  return (
    <Notice tone="info" role="status" className="mb-4">
      <p>
        {t(
          `Filled from ${sourceLabel}. Check every detail, then set your Taka price and stock.`,
          `${sourceLabel} থেকে পূরণ করা হয়েছে। সব মিলিয়ে নিন, তারপর টাকায় দাম ও স্টক দিন।`,
        )}
      </p>
      {sourcePriceJpy > 0 && (
        <p className="mt-1">
          {t(
            `Price on ${sourceLabel}: ${formatYen(sourcePriceJpy)}${taka ? ` ≈ ${formatTaka(taka)} at today’s rate` : ""} — for reference only.`,
            `${sourceLabel} পেজে দাম: ${formatYen(sourcePriceJpy)}${taka ? `, আজকের রেটে প্রায় ${formatTaka(taka)}` : ""}। শুধু ধারণার জন্য।`,
          )}
        </p>
      )}
      {photos && <p className="mt-1">{say(importLine(photos))}</p>}
      {originalDescription && (
        <details className="mt-1">
          <summary className="min-h-11 cursor-pointer py-3 font-semibold">
            {t("Original description", "আসল বর্ণনা")}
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
        {t(`Open the ${sourceLabel} page`, `${sourceLabel} পেজ খুলুন`)}
      </ExternalLink>
    </Notice>
  );
}
