/** Looks of the console's buttons, and of links that stand in for them. Fingers get a larger target. */
export const BUTTON_BASE_CLASS =
  "relative inline-flex h-9 items-center justify-center gap-1.5 whitespace-nowrap rounded-[9px] px-3.5 font-semibold text-[12.5px] transition-colors focus-visible:outline-focus disabled:opacity-50 pointer-coarse:after:absolute pointer-coarse:after:-inset-1";

export const BUTTON_SECONDARY_CLASS = `${BUTTON_BASE_CLASS} border border-line bg-white text-console-text hover:bg-[#F9FAFB]`;

export const BUTTON_PRIMARY_CLASS = `${BUTTON_BASE_CLASS} bg-console text-white hover:bg-console-hover`;

/** For a step that is good news, such as a payment that has come. */
export const BUTTON_GREEN_CLASS = `${BUTTON_BASE_CLASS} bg-success text-white`;

/** For a step that ends something. */
export const BUTTON_RED_CLASS = `${BUTTON_SECONDARY_CLASS} text-live!`;

/** Look of boxes that staff write in or choose from. */
export const INPUT_CLASS =
  "h-11 w-full rounded-[9px] border border-line bg-white px-3 text-base text-console-heading placeholder:text-console-muted md:h-9 md:text-sm";
