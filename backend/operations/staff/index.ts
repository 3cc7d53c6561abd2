/*
 * Binds the names of staff operations to their handlers and holds three small ones itself. Those
 * three check the caller before they read anything. The two about alerts share platformsOf, which
 * tells on which devices a person can be reached: teamAlertStatus shows it for the team, and
 * sendTestAlert uses it to decide whether there is anything to send to.
 */
import { asText } from "../../../src/lib/records";
import type { StaffOperations, TeamAlertStaffRow } from "../../../src/staff/operations";
import { PlatformError } from "../../errors";
import { Time } from "../../platform/values";
import { serviceStates } from "../../services/states";
import type { Store } from "../../store";
import type { Handlers, OperationContext } from "../handlers";
import { requireMaster } from "../staff-call";
import { ownersOf } from "./alert-staff";
import { adjustWallet } from "./customers/adjust-wallet";
import { getCustomer } from "./customers/customer-360";
import { searchEverything } from "./customers/search";
import { updateCustomer } from "./customers/staff-record";
import { dealAlertsOverview } from "./deal-alerts-overview";
import { moderate } from "./moderate";
import { p2pArchive } from "./p2p-archive";
import { adminSavePathao, pathaoStatus } from "./pathao-login";
import { adminRotatePaymentSmsKey, paymentSmsStatus } from "./payment-sms-key";
import { lastSeen, platformsOf } from "./presence";
import { adminSaveMasterSettings } from "./save-master-settings";
import { teamOverview } from "./team-overview";

/**
 * Returns the uid so that callers get it as a plain string. A caller marked as staff but without a
 * uid is refused as well, since the alerts are addressed by uid.
 */
function requireStaff({ caller }: OperationContext): string {
  if (!caller.isStaff || !caller.uid) {
    throw new PlatformError("permission-denied", "Only the team may do this.");
  }
  return caller.uid;
}

/**
 * Counts one entry of platformsOf as one device: “web”, “web”, “ios” give 3 devices, with web 2,
 * ios 1 and android 0. An entry with another name counts in devices only, so the three numbers
 * needn't add up to it.
 */
function rowOf(store: Store, uid: string, name: string, now: number): TeamAlertStaffRow {
  const platforms = platformsOf(store, uid);
  const count = (platform: string) => platforms.filter((one) => one === platform).length;
  return {
    uid,
    name,
    ...lastSeen(store, uid, now),
    devices: platforms.length,
    android: count("android"),
    ios: count("ios"),
    web: count("web"),
  };
}

export const staffOperations: Handlers<StaffOperations> = {
  teamOverview,
  adminSearch: searchEverything,
  adminCustomer360: getCustomer,
  adminCustomerUpdate: updateCustomer,
  adminWalletAdjust: adjustWallet,
  adminModerate: moderate,
  adminDealAlertsOverview: dealAlertsOverview,
  adminSaveMasterSettings,
  adminRotatePaymentSmsKey,
  adminSavePathao,
  p2pArchive,

  // Only masters get these states. The check stands before the three reads, so a refused call
  // reads nothing.
  adminSecretsStatus(_nothing, { caller, store, now }) {
    requireMaster(caller);
    return {
      paymentSms: paymentSmsStatus(store),
      pathao: pathaoStatus(store),
      services: serviceStates(store, now),
    };
  },

  teamAlertStatus(_nothing, context) {
    requireStaff(context);
    const { store, now } = context;
    // An owner without a presence record has no name to show here and is left out of this list.
    const owners = ownersOf(store).flatMap((uid) => {
      const presence = store.get(`staffPresence/${uid}`);
      return presence ? [rowOf(store, uid, asText(presence.name), now)] : [];
    });
    // Skips members who already have a row as owners, so nobody is listed twice. An owner left out
    // above can still appear here through an active adminUsers record. The email stands in for an
    // empty name.
    const members = store
      .find({ collection: "adminUsers" })
      .filter(({ id, data }) => data.status === "active" && !owners.some(({ uid }) => uid === id))
      .map(({ id, data }) => rowOf(store, id, asText(data.name) || asText(data.email), now));
    return { staff: [...owners, ...members] };
  },

  sendTestAlert(_nothing, context) {
    const uid = requireStaff(context);
    const { store, now } = context;
    const devices = platformsOf(store, uid).length;
    // Without a device no alert is stored, and the answer of 0 devices tells the caller why
    // nothing arrives.
    if (devices > 0) {
      // Addressed to the caller alone: uids holds one entry, and the flags for all and for masters
      // are off.
      store.write((batch) =>
        batch.add("staffAlerts", {
          title: "Test alert",
          body: "Alerts reach this device.",
          link: "/admin",
          tag: `test-${uid}`,
          uids: [uid],
          all: false,
          masters: false,
          devices,
          createdAt: new Time(now),
        }),
      );
    }
    return { devices };
  },
};
