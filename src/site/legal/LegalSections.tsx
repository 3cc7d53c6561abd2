/*
 * Renders a list of sections as a table of contents followed by one panel. The same `sections`
 * array feeds both, so order and headings stay in step, and each `id` serves as React key, anchor
 * target and `CopyLink` id. An id must therefore occur only once per page.
 */
import type { ReactNode } from "react";
import { CopyLink } from "../pages/CopyLink";
import { PANEL } from "../pages/info-look";
import { Contents } from "./Contents";
import { LEGAL_STYLES } from "./legal-look";

export type LegalText = {
  /** Used by links, so it must not change with the heading. */
  id: string;
  /**
   * A plain string, because it serves both the `h2` and the contents entries.
   */
  title: string;
  body: ReactNode;
};

type LegalSectionProps = LegalText & { search?: string };

const LegalSection = ({ id, title, body, search }: LegalSectionProps) => (
  <section id={id} className={LEGAL_STYLES.section}>
    <div className="mb-1 flex items-start justify-between gap-2">
      <h2 className={`${LEGAL_STYLES.h2} py-2.5`}>{title}</h2>
      <CopyLink id={id} what="section" search={search} iconOnly />
    </div>
    <div className={LEGAL_STYLES.body}>{body}</div>
  </section>
);

type LegalSectionsProps = {
  sections: LegalText[];
  contents?: string;
  lang?: string;
  /**
   * Passed unchanged to the contents and to the copy link of each section.
   */
  search?: string;
};

/** A legal text with its table of contents. */
export const LegalSections = ({
  sections,
  contents = "Contents",
  lang,
  search,
}: LegalSectionsProps) => (
  <div lang={lang} translate="yes" className="relative">
    <Contents entries={sections} label={contents} search={search} />
    <div className={`px-4 md:px-10 md:py-4 ${PANEL} print:border-0 print:p-0`}>
      {sections.map((section) => (
        <LegalSection key={section.id} search={search} {...section} />
      ))}
    </div>
  </div>
);
