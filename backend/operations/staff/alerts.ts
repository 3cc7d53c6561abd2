import { consolePaths } from "../../../src/base/paths";
import { formatTakaRounded, formatYen } from "../../../src/lib/money";
import { asNumber, asRecord, asText } from "../../../src/lib/records";
import {
  hasPermission,
  normalizePermissions,
  type PermissionSection,
} from "../../../src/staff/rules";
import { Time } from "../../platform/values";
import type { Store, StoredChange } from "../../store";

type Alert = { title: string; body: string; link: string; tag: string };

/** Tells the owners, and the members who may open the section. A newer alert replaces its tag's last. */
export function alertStaff(store: Store, section: PermissionSection, alert: Alert): void {
  const uids = store
    .find({ collection: "adminUsers" })
    .filter(({ data }) => {
      const permissions = normalizePermissions(data.permissions);
      return hasPermission(
        { isMaster: false, status: asText(data.status), permissions },
        section,
        "view",
      );
    })
    .map(({ id }) => id);
  store.write((batch) =>
    batch.add("staffAlerts", {
      ...alert,
      ...{ uids, all: false, masters: true },
      createdAt: new Time(Date.now()),
    }),
  );
}

export function alertOfRequest({ id, data }: StoredChange, store: Store): void {
  if (data.status !== "pending_review") return;
  alertStaff(store, "marketplace", {
    title: "New Zem Proxy request",
    body: `${asText(data.buyerName)}: ${asText(data.productTitle)}`,
    link: consolePaths.proxyRequests,
    tag: `request-${id}`,
  });
}

const reportedTrx = (order: StoredChange["before"]): string =>
  asText(asRecord(order?.paymentReport).trxId);

export function alertOfPayment({ id, before, data }: StoredChange, store: Store): void {
  const trxId = reportedTrx(data);
  const isWaiting = asText(data.status).startsWith("awaiting");
  if (!trxId || trxId === reportedTrx(before) || !isWaiting) return;
  alertStaff(store, "marketplace", {
    title: `Payment to check: ${formatTakaRounded(asNumber(data.totalBdt))}`,
    body: `${asText(data.buyerName)} · TrxID ${trxId}`,
    link: consolePaths.order(id),
    tag: `payment-${trxId}`,
  });
}

const extraTrx = (order: StoredChange["before"]): string =>
  asText(asRecord(asRecord(order?.weighIn).extraReport).trxId);

/** The customer has paid for the real weight of a parcel, which waits in Japan for it. */
export function alertOfExtra({ id, before, data }: StoredChange, store: Store): void {
  const trxId = extraTrx(data);
  const { extraStatus, amountBdt } = asRecord(data.weighIn);
  if (!trxId || trxId === extraTrx(before) || extraStatus !== "reported") return;
  alertStaff(store, "marketplace", {
    title: `Extra for the weight to check: ${formatTakaRounded(asNumber(amountBdt))}`,
    body: `${asText(data.buyerName)} · TrxID ${trxId}`,
    link: consolePaths.order(id),
    tag: `extra-${trxId}`,
  });
}

export function alertOfBid({ id, before, data }: StoredChange, store: Store): void {
  if (data.status !== "active" || before?.status === "active") return;
  alertStaff(store, "marketplace", {
    title: "Bid to place in Japan",
    body: `${asText(data.title)} · up to ${formatYen(asNumber(data.maxBidJpy))}`,
    link: consolePaths.bidRequests,
    tag: `bid-${id}`,
  });
}
