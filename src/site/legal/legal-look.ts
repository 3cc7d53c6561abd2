/** Styles of legal texts. */
export const LEGAL_STYLES = {
  h2: "font-display text-[1.1rem] font-bold tracking-[-0.01em] text-page-ink",
  h3: "pt-2 font-display text-sm font-bold text-page-ink",
  body: "max-w-[68ch] space-y-3 leading-relaxed text-page-muted",
  section: "scroll-mt-20 border-page-line border-b pt-4 pb-6 last:border-0 md:scroll-mt-44",
  info: "space-y-1 empty:hidden rounded-card border border-page-line bg-page-low p-4 text-sm leading-relaxed",
  link: "font-semibold text-page-ink underline underline-offset-2",
  list: "list-disc space-y-2 pl-5",
  olist: "list-decimal space-y-2 pl-5",
};
