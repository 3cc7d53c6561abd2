/*
 * Builds the shared shell of a legal page: head data, a heading with the update date, then the
 * sections. `LegalPage` appends `OPERATOR_SECTION` to the caller's list, so the contact block
 * comes last and is handed to the table of contents too. Empty details drop out in `DetailLine` or
 * in the join of the address parts.
 */
import type { ReactNode } from "react";
import { CONTACT_INFO, OFFICE_ADDRESS } from "../../base/contact-info";
import { OPERATOR_DETAILS } from "../../platform/operator";
import { PRODUCT_DOMAIN } from "../../platform/settings";
import { InfoFrame, InfoOpening } from "../pages/InfoFrame";
import { DetailLine } from "./DetailLine";
import { LegalSections, type LegalText } from "./LegalSections";
import { LEGAL_STYLES } from "./legal-look";

/**
 * `tradeName` gates both the name line and the agent line. With it set and `japanTown` empty, the
 * join gives name, prefecture and Japan, without a doubled comma.
 */
const { tradeName, japanTown, japanPrefecture } = OPERATOR_DETAILS;
const { email, bdPhone, jpWhatsApp } = CONTACT_INFO;

/** The operator's name and contact details. */
const OperatorContactBlock = () => (
  <div className={LEGAL_STYLES.info}>
    {tradeName && (
      <>
        <p className="font-bold text-page-ink">
          {[`${tradeName} (個人事業主)`, japanTown, japanPrefecture, "Japan"]
            .filter(Boolean)
            .join(", ")}
        </p>
        <p>Authorized Japan Agent of Zemora Ltd. (Bangladesh — registration pending)</p>
      </>
    )}
    <DetailLine details={[["Dhaka office", OFFICE_ADDRESS]]} />
    <DetailLine
      details={[
        ["Phone / WhatsApp (Dhaka)", bdPhone],
        ["WhatsApp (Japan)", jpWhatsApp],
      ]}
    />
    <DetailLine
      details={[
        ["Email", email],
        ["Website", PRODUCT_DOMAIN],
      ]}
    />
  </div>
);

/**
 * The id `operator` is taken on every page built with `LegalPage`, so a caller's section must not
 * use it.
 */
export const OPERATOR_SECTION: LegalText = {
  id: "operator",
  title: "Operator & Contact",
  body: <OperatorContactBlock />,
};

type LegalPageProps = {
  title: string;
  /** The title for the browser tab and search engines; by default `title`. */
  seoTitle?: string;
  description: string;
  canonical: string;
  updated: string;
  /**
   * Rendered inside a span, so it has to be inline content.
   */
  intro?: ReactNode;
  sections: LegalText[];
};

/** A legal page: its sections, then the operator's contact details. */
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
    <InfoOpening eyebrow="Legal" title={title}>
      Last updated: {updated}
      {intro && <span className="mt-3 block">{intro}</span>}
    </InfoOpening>
    <LegalSections sections={[...sections, OPERATOR_SECTION]} />
  </InfoFrame>
);
