/*
 * Shows courier name, tracking number and, when `safeHttpUrl` accepts the stored address, a link
 * to follow the parcel.
 */
import { useLang } from "../../../base/lang";
import { safeHttpUrl } from "../../../lib/links";
import type { Order } from "../../../order/order";
import { ExternalLink } from "../../../widgets/ExternalLink";

/** The courier, with a link to track the parcel. */
export function TrackingLine({ order: { tracking } }: { order: Order }) {
  const { t, named } = useLang();
  // The defaults cover an order without tracking and one where single fields are undefined.
  const { carrierName = "", trackingNumber = "", trackingUrl = "" } = tracking ?? {};
  // A URL alone shows nothing; either name or number is enough, with "Courier" or a dash for the
  // other.
  if (!carrierName && !trackingNumber) return null;
  return (
    <p className="wrap-anywhere">
      {named(carrierName) || t("Courier", "কুরিয়ার")} ·{" "}
      <span className="font-mono">{trackingNumber || "—"}</span>
      {safeHttpUrl(trackingUrl) && (
        <>
          {" · "}
          <ExternalLink href={trackingUrl} className="underline">
            {t("track", "ট্র্যাক করুন")}
          </ExternalLink>
        </>
      )}
    </p>
  );
}
