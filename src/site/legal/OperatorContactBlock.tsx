/*
 * Renders the operator's name, office, phones, email and website as one block, from constants read
 * at import. `LegalFrame.tsx` renders its own block with the same lines, so an edit here does not
 * reach pages built with `LegalPage`.
 */
import { CONTACT_INFO, OFFICE_ADDRESS } from "../../base/contact-info";
import { OPERATOR_DETAILS } from "../../platform/operator";
import { PRODUCT_DOMAIN } from "../../platform/settings";
import { DetailLine } from "./DetailLine";
import { LEGAL_STYLES } from "./legal-look";

/**
 * An empty `tradeName` hides the name and agent lines together, while an empty `japanTown` or
 * `japanPrefecture` just leaves the comma-joined line shorter.
 */
const { tradeName, japanTown, japanPrefecture } = OPERATOR_DETAILS;
const { email, bdPhone, jpWhatsApp } = CONTACT_INFO;

/** Who stands behind the site, and how to reach them. */
export const OperatorContactBlock = () => (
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
