/*
 * Splits a seller's description between a short part and a full section further down. The full
 * section appears only if the short one leaves something out.
 */
import { useLang } from "../../base/lang";
import { DescriptionBlocks } from "../cards/DescriptionBlocks";
import { descriptionLines, parseDescriptionBlocks } from "../description-texts";
import { ReviewText } from "../reviews/ReviewText";

/**
 * Plain text of exactly 320 characters still counts as short; 321 is long.
 */
const LONG_TEXT = 320;

/** The first part of a description, or the whole text when it is short. */
export function ShortDescription({ description }: { description: string }) {
  const { t } = useLang();
  const blocks = parseDescriptionBlocks(description);
  // Text that yields blocks is shown as blocks; anything else becomes a paragraph cut after six
  // lines.
  if (blocks.length > 0) return <DescriptionBlocks blocks={blocks} />;
  return (
    <p className="line-clamp-6 whitespace-pre-line text-sm">
      {description.trim() ? (
        <ReviewText text={description} />
      ) : (
        t("The seller has not added a description yet.", "বিক্রেতা এখনো বিবরণ লেখেননি।")
      )}
    </p>
  );
}

/** The full description, when `ShortDescription` shows only the first part. */
export function LongDescription({ description }: { description: string }) {
  const { t } = useLang();
  const lines = descriptionLines(description, Number.POSITIVE_INFINITY).length;
  // Applies only to text without description lines. `isCut` needs at least one line, so the two
  // are never true together.
  const isLong = lines === 0 && description.length > LONG_TEXT;
  // Compares all lines with the blocks that the default limit lets through. If 12 lines gave 8
  // blocks, the section would show all 12.
  const isCut = lines > parseDescriptionBlocks(description).length;
  if (!isLong && !isCut) return null;
  return (
    <section className="max-w-3xl">
      <h2 className="mb-3 text-lg">{t("Product description", "পণ্যের বিবরণ")}</h2>
      {isCut ? (
        <DescriptionBlocks blocks={parseDescriptionBlocks(description, lines)} />
      ) : (
        <p className="whitespace-pre-line">
          <ReviewText text={description} />
        </p>
      )}
    </section>
  );
}
