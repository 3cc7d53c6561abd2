/*
 * Lists the operator's legal name, address, phone and email, one `DetailLine` each, so an empty
 * value removes its whole line. That also covers the email, whose `mailto:` link is built before
 * the check.
 */
import { OPERATOR_DETAILS } from "../../platform/operator";
import { DetailLine } from "./DetailLine";
import { LEGAL_STYLES } from "./legal-look";
import { operatorAddress } from "./operator-texts";

const { legalName, japanPhone, email } = OPERATOR_DETAILS;

/**
 * `operator` is the label before the English legal name; `lang` affects only the address.
 */
type PrivacyContactProps = { operator: string; lang: "ja" | "en" };

/** The contact for questions about personal data. */
export const PrivacyContact = ({ operator, lang }: PrivacyContactProps) => (
  <div className={LEGAL_STYLES.info}>
    <DetailLine strong details={[[operator, legalName.en]]} />
    <DetailLine details={[["Katakana", legalName.ja]]} />
    <DetailLine details={[["Address", operatorAddress(lang)]]} />
    <DetailLine details={[["Phone", japanPhone]]} />
    <DetailLine details={[["Email", email, `mailto:${email}`]]} />
  </div>
);
