import type { ReactNode } from "react";
import { LanguageContext } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";

type AdminFrameProps = {
  /** Of the browser's tab: "Quotations" reads "Quotations — Zemora Admin". */
  title: string;
  children: ReactNode;
};

/** The team works in English, whatever its members read on the site. */
const ENGLISH = { lang: "en", setLang: () => {} };

/** What every page of the staff console stands in. */
export const AdminFrame = ({ title, children }: AdminFrameProps) => (
  <LanguageContext value={ENGLISH}>
    <main lang="en" className="min-h-dvh bg-alt text-console-text text-sm">
      <PrivateHead title={`${title} — Zemora Admin`} />
      <div className="mx-auto grid max-w-content grid-cols-1 gap-4 px-4 py-6 md:px-6">
        {children}
      </div>
    </main>
  </LanguageContext>
);
