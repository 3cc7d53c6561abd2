import { hostOf } from "../lib/links";
import { digitsOf, whatsappLink } from "../lib/phone";
import { OPERATOR_DETAILS } from "../platform/operator";

const { tradeName, japaneseTradeName, supportEmail, supportPhone, japanWhatsApp, profiles } =
  OPERATOR_DETAILS;
const { dhakaStreet, dhakaArea, dhakaPostalCode } = OPERATOR_DETAILS;

/** Who runs the shop, as the register has it. */
export const OPERATOR_NAME = japaneseTradeName ? `${tradeName} (${japaneseTradeName})` : tradeName;

/** The office in Dhaka, on one line. */
export const OFFICE_ADDRESS = [dhakaStreet, dhakaArea, dhakaPostalCode].filter(Boolean).join(", ");

const profileOn = (site: string): string =>
  profiles.find((address) => `.${hostOf(address)}`.endsWith(`.${site}`)) ?? "";

/** How customers reach the business. What the deployment has not set is empty. */
export const CONTACT_INFO = {
  email: supportEmail,
  bdPhone: supportPhone,
  bdPhoneHref: supportPhone && `tel:+${digitsOf(supportPhone)}`,
  bdWhatsAppHref: whatsappLink(supportPhone) ?? "",
  jpWhatsApp: japanWhatsApp,
  jpWhatsAppHref: whatsappLink(japanWhatsApp) ?? "",
  facebook: profileOn("facebook.com"),
  instagram: profileOn("instagram.com"),
};

/** Where customers read and write reviews of the business on Facebook; empty without a page there. */
export const FACEBOOK_REVIEWS_PAGE_URL =
  CONTACT_INFO.facebook && `${CONTACT_INFO.facebook.replace(/\/+$/, "")}/reviews`;
