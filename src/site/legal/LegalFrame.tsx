import type { ReactNode } from "react";
import { InfoFrame, InfoOpening } from "../pages/InfoFrame";
import { LegalSections, type LegalText } from "./LegalSections";
import { OperatorContactBlock } from "./OperatorContactBlock";

export const OPERATOR_SECTION: LegalText = {
  id: "operator",
  title: "Operator & Contact",
  body: <OperatorContactBlock />,
};

type LegalPageProps = {
  title: string;
  /** For search engines and the browser's tab; the title unless given. */
  seoTitle?: string;
  description: string;
  canonical: string;
  updated: string;
  intro?: ReactNode;
  sections: LegalText[];
};

/** A policy: its sections, and at last who answers for it. */
export const LegalPage = ({
  title,
  seoTitle = title,
  description,
  canonical,
  updated,
  intro,
  sections,
}: LegalPageProps) => (
  <InfoFrame head={{ title: seoTitle, description, canonical }} width="reading">
    <InfoOpening eyebrow="Legal" tone="muted" title={title}>
      Last updated: {updated}
      {intro && <span className="mt-3 block">{intro}</span>}
    </InfoOpening>
    <LegalSections sections={[...sections, OPERATOR_SECTION]} />
  </InfoFrame>
);
