/** The box of the information pages, on their ground or on the band. */
export const PANEL = "rounded-2xl border border-page-line bg-page-panel";

/** For what lies on the light band at the top of a page: it is as on a light page in either theme. */
export const ON_BAND =
  "text-ink [--color-page-ink:#191919] [--color-page-muted:#59636e] [--color-page:#f7f7f5]";

export const SECTION_TITLE = "text-lg tracking-[-0.01em] md:text-xl";

const PILLS = {
  filled: "border-page-ink bg-page-ink text-page hover:opacity-85",
  outlined: "border-page-muted text-page-ink hover:border-page-ink",
};

/** Buttons of these pages, and links and tabs that look like them. */
export const pillClass = (look: keyof typeof PILLS = "filled", room = "px-6"): string =>
  `keep-clear inline-flex min-h-11 items-center justify-center gap-2 rounded-full border ${room} py-2 text-center font-bold text-xs uppercase tracking-wider transition disabled:opacity-60 ${PILLS[look]}`;
