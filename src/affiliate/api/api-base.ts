/*
 * Joins site origin and API path into the address shown to affiliates.
 */
import { MAIN_SITE_ORIGIN } from "../../platform/settings";
import { PARTNER_API_PATH } from "../partner-api";

export const AFFILIATE_API_BASE = MAIN_SITE_ORIGIN + PARTNER_API_PATH;
