export type DescriptionBlock = { text: string; heading: boolean };

const LIST_MARK = /^\s*(?:[-*•●▪◦✓✔·]|\d{1,2}[.)])\s+/;

/** The lines of a description without their bullets; empty for a single line. */
export function descriptionLines(description: string | null | undefined, limit = 10): string[] {
  const lines = (description ?? "")
    .split(/\r?\n/)
    .map((line) => line.replace(LIST_MARK, "").trim())
    .filter(Boolean);
  return lines.length < 2 ? [] : lines.slice(0, limit);
}

/** "## Care" and "**Care:**" are headings. */
function toBlock(line: string): DescriptionBlock {
  const marked = /^#{1,4}\s+(.+)$/.exec(line)?.[1]?.replaceAll("**", "");
  const bold = /^\*\*([^*]{1,60})\*\*:?$/.exec(line)?.[1];
  const heading = (marked ?? bold)?.trim();
  return heading ? { text: heading, heading: true } : { text: line, heading: false };
}

export const parseDescriptionBlocks = (
  description: string | null | undefined,
  limit = 12,
): DescriptionBlock[] => descriptionLines(description, limit).map(toBlock);

export type TextRun = { text: string; bold: boolean };

/** Splits a text into plain and bold parts; "**Japan**" is bold. */
export const parseBoldRuns = (text: string): TextRun[] =>
  text
    .split(/\*\*(.+?)\*\*/)
    // Text captured by the pattern is at the odd positions.
    .map((run, at) => ({ text: run, bold: at % 2 === 1 }))
    .filter((run) => run.text);
