/*
 * Shows what the seller wrote about a lot as one section: the description, then the condition
 * notes, then notes added later, where the last two are left out if there is nothing in them. The
 * description first goes through the shop's block parser and is shown as plain text when that
 * yields no blocks. No state is kept, so the output follows from the lot and the language alone.
 */
import { useLang } from "../../base/lang";
import { formatBstDateTime } from "../../lib/dhaka-dates";
import { DescriptionBlocks } from "../../shop/cards/DescriptionBlocks";
import { parseDescriptionBlocks } from "../../shop/description-texts";
import { ReviewText } from "../../shop/reviews/ReviewText";
import type { AuctionListing, LotAddendum } from "../auction-listing";

const MOST_LINES = 60;

type LotDescriptionProps = { lot: AuctionListing; className: string };

export function LotDescription({ lot, className }: LotDescriptionProps) {
  const { t } = useLang();
  const { description, conditionNotes } = lot;
  // The result picks one of three branches: parsed blocks if there are any, else the raw text,
  // else a fixed sentence. The raw text is trimmed only for the test, so line breaks inside it
  // survive on screen.
  const blocks = parseDescriptionBlocks(description, MOST_LINES);
  return (
    <section className={className}>
      <h2 className="mb-3 text-lg">{t("Item description", "পণ্যের বিবরণ")}</h2>
      <div className="max-w-3xl">
        {blocks.length > 0 ? (
          <DescriptionBlocks blocks={blocks} />
        ) : (
          <p className="whitespace-pre-line">
            {description.trim() ? (
              <ReviewText text={description} />
            ) : (
              t("No description entered.", "কোনো বিবরণ দেওয়া হয়নি।")
            )}
          </p>
        )}
        {conditionNotes.trim() && (
          <>
            <h3 className="mt-4 mb-1 text-base">{t("Condition notes", "অবস্থা নিয়ে নোট")}</h3>
            <p className="whitespace-pre-line">{conditionNotes}</p>
          </>
        )}
        {lot.addenda.length > 0 && (
          <div className="mt-4">
            <LotAddendaList addenda={lot.addenda} />
          </div>
        )}
      </div>
    </section>
  );
}

/** Notes that the seller added after listing the lot. */
function LotAddendaList({ addenda }: { addenda: readonly LotAddendum[] }) {
  // The caller renders this only for a non-empty list, so the heading never stands alone.
  const { bn, t } = useLang();
  return (
    <div className="grid gap-2">
      <h3 className="text-base">{t("Added by the seller", "বিক্রেতা পরে যা জানিয়েছেন")}</h3>
      {addenda.map(({ text, atMs }, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: notes are only ever added at the end.
        <div key={at} className="rounded-card bg-warning-tint px-4 py-3 text-sm">
          <p className="text-muted text-xs">{formatBstDateTime(atMs, bn)}</p>
          <p className="wrap-anywhere whitespace-pre-line">{text}</p>
        </div>
      ))}
    </div>
  );
}
