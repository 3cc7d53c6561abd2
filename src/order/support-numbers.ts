import { internationalDigits } from "../lib/phone";
import { OPERATOR_DETAILS } from "../platform/operator";

/** The service's WhatsApp numbers in international digits; empty when the deployment has none. */
export const SUPPORT_WHATSAPP_BD = internationalDigits(OPERATOR_DETAILS.supportPhone);
export const SUPPORT_WHATSAPP_JP = internationalDigits(OPERATOR_DETAILS.japanWhatsApp);
