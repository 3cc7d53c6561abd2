import type { ReactNode } from "react";
import type { ServiceKind } from "../base/services";
import { CONTENT_ID, SkipLink } from "../widgets/SkipLink";
import { SiteFooter } from "./Footer";
import { SiteHeader } from "./Header";

type PageFrameProps = {
  /** The service that the page belongs to. */
  activeService?: ServiceKind;
  /** Hides the footer while loading, because the content would push it down. */
  isLoading?: boolean;
  children: ReactNode;
};

/** The frame of every customer page: header, content, footer. */
export function PageFrame({ activeService, isLoading = false, children }: PageFrameProps) {
  return (
    <div className="flex min-h-dvh flex-col">
      <SkipLink />
      <div className="contents print:hidden">
        <SiteHeader activeService={activeService} />
      </div>
      <main id={CONTENT_ID} className="flex flex-1 scroll-mt-44 flex-col">
        {children}
      </main>
      {!isLoading && (
        <div className="print:hidden">
          <SiteFooter />
        </div>
      )}
    </div>
  );
}
