/** The width of the page's content. */
export const COLUMN = "mx-auto w-full max-w-content px-4 md:px-6";

export const HEADING = "text-balance tracking-tight";

export const CARD = "rounded-2xl border border-b2b-hairline bg-white";

const ACTIONS = {
  filled: "bg-b2b text-white hover:bg-b2b-dark",
  outlined: "border border-b2b bg-white text-b2b hover:bg-b2b-tint",
  /** For buttons on the accent colour. */
  white: "bg-white text-b2b hover:bg-b2b-tint focus-visible:outline-white!",
  ghost: "border border-white text-white hover:bg-white/10 focus-visible:outline-white!",
};

export const actionClass = (look: keyof typeof ACTIONS): string =>
  `never-covered inline-flex min-h-12 items-center justify-center gap-2 rounded-card px-6 py-2.5 text-center font-bold transition-colors disabled:opacity-60 ${ACTIONS[look]}`;
