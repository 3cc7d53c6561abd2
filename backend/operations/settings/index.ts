/*
 * Gathers the settings handlers in one table; the status of the stored logins is put together here
 * from two imported readers.
 */
import type { SettingsOperations } from "../../../src/settings/operations";
import type { Handlers } from "../handlers";
import { requireMaster } from "../staff-call";
import { p2pArchive } from "./p2p-archive";
import { adminSavePathao, pathaoStatus } from "./pathao-login";
import { adminRotatePaymentSmsKey, paymentSmsStatus } from "./payment-sms-key";
import { adminSaveMasterSettings } from "./save-master-settings";

export const settingsOperations: Handlers<SettingsOperations> = {
  adminSaveMasterSettings,
  adminRotatePaymentSmsKey,
  adminSavePathao,
  p2pArchive,

  adminSecretsStatus(_nothing, { caller, store }) {
    // Comes before both statuses are read, so a refused caller learns nothing about either.
    requireMaster(caller);
    return { paymentSms: paymentSmsStatus(store), pathao: pathaoStatus(store) };
  },
};
