import { hostOf } from "../lib/links";
import { digitsOf, whatsappLink } from "../lib/phone";
import { OPERATOR_DETAILS } from "../platform/operator";
import { PRODUCT_DOMAIN, setting } from "../platform/settings";

const { tradeName, japaneseTradeName, supportEmail, supportPhone, japanWhatsApp, profiles } =
  OPERATOR_DETAILS;
const { dhakaStreet, dhakaArea, dhakaPostalCode } = OPERATOR_DETAILS;

/** The operator's registered name. */
export const OPERATOR_NAME = japaneseTradeName ? `${tradeName} (${japaneseTradeName})` : tradeName;

/** The office in Dhaka, on one line. */
export const OFFICE_ADDRESS = [dhakaStreet, dhakaArea, dhakaPostalCode].filter(Boolean).join(", ");

const profileOn = (site: string): string =>
  profiles.find((address) => `.${hostOf(address)}`.endsWith(`.${site}`)) ?? "";

/** How customers reach the business. Values that the deployment hasn't set are empty. */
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

/** The sender of letters that nobody answers. */
export const NO_REPLY_EMAIL = setting("NO_REPLY_EMAIL", `no-reply@${PRODUCT_DOMAIN}`);

/** Where customers read and write Facebook reviews; empty when there is no page. */
export const FACEBOOK_REVIEWS_PAGE_URL =
  CONTACT_INFO.facebook && `${CONTACT_INFO.facebook.replace(/\/+$/, "")}/reviews`;
