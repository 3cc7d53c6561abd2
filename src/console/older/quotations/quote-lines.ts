/*
 * Pure edits on the lines of a quotation form: each function takes the current list and gives back
 * a list, without modifying the array it received. Growth stops at MAX_QUOTE_ITEMS, and removal
 * stops at the last line.
 */
import { newQuoteLine, type QuoteFormLine } from "../../../older/quotation/line-pricing";
import { MAX_QUOTE_ITEMS } from "../../../older/quotation/quotation";
import { type StagedQuoteItem, stagedCategory } from "../../../older/quotation/staged-item";

type Lines = QuoteFormLine[];

export const isLineListFull = (lines: Lines): boolean => lines.length >= MAX_QUOTE_ITEMS;

export const addLine = (lines: Lines): Lines =>
  isLineListFull(lines) ? lines : [...lines, newQuoteLine()];

/**
 * The copy is placed directly after its source: lines a, b with the id of a become a, copy, b.
 */
export const duplicateLine = (lines: Lines, id: string): Lines =>
  isLineListFull(lines)
    ? lines
    : lines.flatMap((line) => (line.id === id ? [line, newQuoteLine(line)] : [line]));

export const removeLine = (lines: Lines, id: string): Lines =>
  lines.length === 1 ? lines : lines.filter((line) => line.id !== id);

/**
 * The callback gets the matching line, so new values can depend on old ones. Fields it leaves out
 * keep their values.
 */
export const changeLine = (
  lines: Lines,
  id: string,
  change: (line: QuoteFormLine) => Partial<QuoteFormLine>,
): Lines => lines.map((line) => (line.id === id ? { ...line, ...change(line) } : line));

const isBlank = ({ name, priceJPY, link }: QuoteFormLine): boolean => !name && !priceJPY && !link;

/** Removes the empty line of a new form. */
const withoutBlank = (lines: Lines): Lines =>
  lines.length === 1 && lines.every(isBlank) ? [] : lines;

/** Adds items until the quotation is full. Returns those that were added. */
export function addStaged(
  lines: Lines,
  staged: readonly StagedQuoteItem[],
): { lines: Lines; taken: StagedQuoteItem[] } {
  const kept = withoutBlank(lines);
  // With 2 places left and 5 staged items, the first 2 are taken. The lower bound of 0 matters
  // because a negative end would make slice count from the back and still return items.
  const taken = staged.slice(0, Math.max(0, MAX_QUOTE_ITEMS - kept.length));
  const added = taken.map((item) =>
    newQuoteLine({
      name: item.productName,
      link: item.url,
      priceJPY: String(item.priceJPY),
      category: stagedCategory(item),
      ...(item.imageUrl && { imageUrl: item.imageUrl }),
    }),
  );
  // When nothing was taken, the original list goes back, so a lone blank line stays in the form.
  return taken.length > 0 ? { lines: [...kept, ...added], taken } : { lines, taken };
}
