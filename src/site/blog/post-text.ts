const WORDS_A_MINUTE = 200;

/** Estimates the reading time of a text. */
export const readingMinutes = (markdown: string): number => {
  const words = markdown.split(/\s+/).filter(Boolean).length;
  return Math.max(1, Math.round(words / WORDS_A_MINUTE));
};

/** Formats a date as "31 Oct 2026", independent of the time zone. */
export const formatPostDate = (date: string): string =>
  date &&
  new Date(`${date}T00:00:00`).toLocaleDateString("en-GB", {
    day: "numeric",
    month: "short",
    year: "numeric",
  });

/** "31 Oct 2026 · 2 min read" */
export const postMeta = ({ date, content }: { date: string; content: string }): string =>
  `${formatPostDate(date)} · ${readingMinutes(content)} min read`;
