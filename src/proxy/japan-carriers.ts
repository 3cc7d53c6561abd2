import { ownValue } from "../lib/records";
import { CARRIER_HOSTS } from "../platform/japanese-sites";

export type JapanCarrier = keyof typeof CARRIER_HOSTS;

/** Carriers that deliver shops' parcels to the Japan office, the most common one first. */
export const JAPAN_CARRIERS: readonly { key: JapanCarrier; label: string }[] = [
  { key: "yamato", label: "Yamato (Kuroneko)" },
  { key: "japanpost", label: "Japan Post" },
  { key: "sagawa", label: "Sagawa" },
];

const LEAST_DIGITS = 10;

/** Normalizes a tracking number, such as "１２３４-5678-9012"; null when it is too short. */
export function readParcelNumber(typed: string): string | null {
  const number = typed.normalize("NFKC").replace(/[\s-]/g, "").slice(0, 40);
  return number.replace(/\D/g, "").length >= LEAST_DIGITS ? number : null;
}

const PAGES: Record<JapanCarrier, (number: string) => string> = {
  yamato: (number) => `/cgi-bin/tneko?number00=1&number01=${number}`,
  japanpost: (number) =>
    `/services/srv/search/direct?reqCodeNo1=${number}&searchKind=S002&locale=ja`,
  sagawa: (number) => `/p/web/okurijosearch.do?okurijoNo=${number}`,
};

export const isJapanCarrier = (key: string): key is JapanCarrier =>
  ownValue(PAGES, key) !== undefined;

/** The carrier's tracking page for a parcel. */
export function japanTrackingUrl(carrier: string, number: string): string {
  const key = isJapanCarrier(carrier) ? carrier : "sagawa";
  return `https://${CARRIER_HOSTS[key]}${PAGES[key](encodeURIComponent(number))}`;
}

export const carrierLabel = (carrier: string): string =>
  JAPAN_CARRIERS.find(({ key }) => key === carrier)?.label ?? carrier;
