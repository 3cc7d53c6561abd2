/** The style of boxes on information pages. */
export const PANEL = "rounded-2xl border border-page-line bg-page-panel";

/** Colours for elements on the light band: the same in both themes. */
export const ON_BAND =
  "text-ink [--color-page-ink:#191919] [--color-page-muted:#59636e] [--color-page:#f7f7f5]";

export const SECTION_TITLE = "text-lg tracking-[-0.01em] md:text-xl";

const PILLS = {
  filled: "border-page-ink bg-page-ink text-page hover:opacity-85",
  outlined: "border-page-muted text-page-ink hover:border-page-ink",
};

/** Returns the style of buttons on information pages, also for links and tabs. */
export const pillClass = (look: keyof typeof PILLS = "filled", room = "px-6"): string =>
  `never-covered inline-flex min-h-11 items-center justify-center gap-2 rounded-full border ${room} py-2 text-center font-bold text-xs uppercase tracking-wider transition disabled:opacity-60 ${PILLS[look]}`;
