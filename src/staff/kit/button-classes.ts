/** Button looks, also for links. Touch screens get a larger target. */
export const BUTTON_BASE_CLASS =
  "relative inline-flex h-9 items-center justify-center gap-1.5 whitespace-nowrap rounded-[9px] px-3.5 font-semibold text-[12.5px] transition-colors focus-visible:outline-focus disabled:opacity-50 pointer-coarse:after:absolute pointer-coarse:after:-inset-1";

export const BUTTON_SECONDARY_CLASS = `${BUTTON_BASE_CLASS} border border-line bg-white text-console-text hover:bg-[#F9FAFB]`;

export const BUTTON_PRIMARY_CLASS = `${BUTTON_BASE_CLASS} bg-console text-white hover:bg-console-hover`;

/** For steps with a good outcome, such as a confirmed payment. */
export const BUTTON_GREEN_CLASS = `${BUTTON_BASE_CLASS} bg-success text-white`;

/** For steps that end something, such as a cancellation. */
export const BUTTON_RED_CLASS = `${BUTTON_SECONDARY_CLASS} text-live!`;
