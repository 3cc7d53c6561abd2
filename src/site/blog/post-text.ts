const WORDS_A_MINUTE = 200;

/** How long a text takes to read. */
export const readingMinutes = (markdown: string): number => {
  const words = markdown.split(/\s+/).filter(Boolean).length;
  return Math.max(1, Math.round(words / WORDS_A_MINUTE));
};

/** "31 Oct 2026", the same in every time zone. */
export const formatPostDate = (date: string): string =>
  date &&
  new Date(`${date}T00:00:00`).toLocaleDateString("en-GB", {
    day: "numeric",
    month: "short",
    year: "numeric",
  });

/** "31 Oct 2026 · 2 min read" */
export const postFacts = ({ date, content }: { date: string; content: string }): string =>
  `${formatPostDate(date)} · ${readingMinutes(content)} min read`;
