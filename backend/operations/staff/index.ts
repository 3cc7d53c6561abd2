import { asText } from "../../../src/lib/records";
import type { StaffOperations, TeamAlertStaffRow } from "../../../src/staff/operations";
import { PlatformError } from "../../errors";
import { Time } from "../../platform/values";
import type { Store } from "../../store";
import type { Handlers, OperationContext } from "../handlers";
import { lastSeen, platformsOf } from "./presence";
import { teamOverview } from "./team-overview";

function admitStaff({ caller }: OperationContext): string {
  if (!caller.isStaff || !caller.uid) {
    throw new PlatformError("permission-denied", "Only the team may do this.");
  }
  return caller.uid;
}

function rowOf(store: Store, uid: string, name: string, now: number): TeamAlertStaffRow {
  const platforms = platformsOf(store, uid);
  const count = (platform: string) => platforms.filter((one) => one === platform).length;
  return {
    ...{ uid, name, ...lastSeen(store, uid, now), devices: platforms.length },
    ...{ android: count("android"), ios: count("ios"), web: count("web") },
  };
}

export const staffOperations: Handlers<StaffOperations> = {
  teamOverview,

  teamAlertStatus(_nothing, context) {
    admitStaff(context);
    const { store, now } = context;
    const members = store.find({ collection: "adminUsers" });
    // Owners have no record on the team: they are known by having been here.
    const names = new Map(
      store.find({ collection: "staffPresence" }).map(({ id, data }) => [id, asText(data.name)]),
    );
    for (const { id, data } of members) {
      if (data.status === "active") names.set(id, asText(data.name) || asText(data.email));
      else names.delete(id);
    }
    return { staff: [...names].map(([uid, name]) => rowOf(store, uid, name, now)) };
  },

  sendTestAlert(_nothing, context) {
    const uid = admitStaff(context);
    const { store, now } = context;
    const devices = platformsOf(store, uid).length;
    if (devices > 0) {
      store.write((batch) =>
        batch.add("staffAlerts", {
          ...{ title: "Test alert", body: "Alerts reach this device.", link: "/admin" },
          ...{ tag: `test-${uid}`, uids: [uid], all: false, masters: false, devices },
          createdAt: new Time(now),
        }),
      );
    }
    return { devices };
  },
};
