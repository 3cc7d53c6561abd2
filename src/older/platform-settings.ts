import {
  type FieldReader,
  flag,
  numberOrNull,
  type ReadBy,
  record,
  text,
  time,
} from "../lib/record-table";

const numberOr =
  (standard: number): FieldReader<number> =>
  (stored) =>
    numberOrNull(stored) ?? standard;

const unlessOff: FieldReader<boolean> = (stored) => stored !== false;

/** `settings/platformConfig`. Only the phone number is used, by the pages of older requests. */
export const readPlatformConfig = record({
  /** Percent. */
  platformFee: numberOr(0),
  /** Yen. */
  minBookingValue: numberOr(500),
  maxBookingValue: numberOr(100_000),
  autoCancelHours: numberOr(24),
  maxStrikesBeforeBlock: numberOr(3),
  maintenanceMode: flag,
  /** In Bangladesh, as typed: without a country code. */
  zemoraWhatsapp: text(),
});

export type PlatformConfig = ReadBy<typeof readPlatformConfig>;

/** `settings/securityConfig` */
export const readSecurityConfig = record({
  requireCarrierVerification: unlessOff,
  allowNewCarrierRegistrations: unlessOff,
  blockVpnUsers: flag,
  minTrustScoreToPostTrip: numberOr(0),
});

export type SecurityConfig = ReadBy<typeof readSecurityConfig>;

export const FALLBACK_JPY_TO_BDT = 0.65;

/** `exchangeRates/current`, which staff set by hand. */
export const readManualExchangeRate = record({
  jpyToBdt: numberOr(FALLBACK_JPY_TO_BDT),
  bufferPercent: numberOr(5),
  updatedAt: time,
});

export type ManualExchangeRate = ReadBy<typeof readManualExchangeRate>;
