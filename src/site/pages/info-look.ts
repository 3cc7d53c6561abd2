/** The box of the information pages, on their ground or on the band. */
export const PANEL = "rounded-2xl border border-page-line bg-page-panel";

export const SECTION_TITLE = "text-lg tracking-[-0.01em] md:text-xl";

const PILLS = {
  filled: "border-page-ink bg-page-ink text-page hover:opacity-85",
  outlined: "border-page-muted text-page-ink hover:border-page-ink",
};

/** Buttons of these pages, and links and tabs that look like them. */
export const pillClass = (look: keyof typeof PILLS = "filled"): string =>
  `keep-clear inline-flex min-h-11 items-center justify-center gap-2 rounded-full border px-6 py-2 text-center font-bold text-xs uppercase tracking-wider transition disabled:opacity-60 ${PILLS[look]}`;
