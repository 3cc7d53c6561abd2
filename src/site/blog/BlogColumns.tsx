import type { ReactNode } from "react";

type BlogColumnsProps = {
  /** Shown beside the text on wide windows, otherwise below it. */
  side: ReactNode;
  children: ReactNode;
};

/** The layout of articles and delivery stories. */
export const BlogColumns = ({ side, children }: BlogColumnsProps) => (
  <div className="mx-auto grid w-full max-w-content grid-cols-1 gap-10 px-4 py-8 md:px-6 lg:grid-cols-[minmax(0,1fr)_320px] lg:py-10">
    <div className="min-w-0">{children}</div>
    <aside className="grid gap-6 lg:sticky lg:top-40 lg:self-start print:hidden">{side}</aside>
  </div>
);
