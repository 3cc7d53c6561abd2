import { internationalDigits } from "../lib/phone";
import { OPERATOR_DETAILS } from "../platform/operator";

/** Zemora's WhatsApp numbers in international format; empty when none is configured. */
export const SUPPORT_WHATSAPP_BD = internationalDigits(OPERATOR_DETAILS.supportPhone);
export const SUPPORT_WHATSAPP_JP = internationalDigits(OPERATOR_DETAILS.japanWhatsApp);
