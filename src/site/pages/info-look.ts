/** The style of boxes on information pages. */
export const PANEL = "rounded-card border border-page-line bg-page-panel";

/** The line above a page's title or a list's entry, which names what it belongs to. */
export const EYEBROW = "font-semibold text-page-muted text-xs uppercase tracking-wide";

export const SECTION_TITLE = "text-lg tracking-[-0.01em] md:text-xl";

const BUTTONS = {
  filled: "border-page-ink bg-page-ink text-page hover:opacity-85",
  outlined: "border-page-muted text-page-ink hover:border-page-ink",
};

/** Returns the style of buttons on information pages, also for links and tabs. */
export const pageButton = (look: keyof typeof BUTTONS = "filled", room = "px-5"): string =>
  `never-covered inline-flex min-h-11 items-center justify-center gap-2 rounded-card border ${room} py-2 text-center font-semibold transition disabled:opacity-60 ${BUTTONS[look]}`;
