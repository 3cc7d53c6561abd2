/** The width of the page's content. */
export const COLUMN = "mx-auto w-full max-w-content px-4 md:px-6";

export const CARD = "rounded-card border border-line bg-white";
