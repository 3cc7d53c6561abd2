/*
 * Shows owners a link to the B2B desk, with the number of enquiries that still wait for a reply.
 */
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { useBusinessEnquiries } from "../../../quotation/business/live-business";
import { useAdminContext } from "../../../staff/context";
import { Pill } from "../../../staff/kit/Pill";
import { RED } from "../../../staff/kit/pill-colors";

/** Links the quotations page to the business desk. Shown to owners only. */
export function B2BDeskBanner() {
  const { isMaster } = useAdminContext();
  const { rows, failed } = useBusinessEnquiries(isMaster);
  // Counts the status "new" alone, so an enquiry drops out once it is marked as contacted. At zero
  // the red pill is left out.
  const waiting = rows.filter(({ status }) => status === "new").length;
  // Must stay below the hooks, which React needs to run on every render. If the enquiries can't be
  // read, the whole banner is hidden, since its count would be wrong.
  if (!isMaster || failed) return null;
  return (
    <Link
      to={consolePaths.b2bDesk}
      className="flex flex-wrap items-center gap-x-3 gap-y-1 rounded-2xl border border-b2b-line bg-white px-4 py-3 hover:bg-b2b-tint lg:rounded-[9px] lg:py-0.5"
    >
      <span className="min-w-0 flex-1 basis-72 lg:basis-auto">
        <b className="text-console-heading">Zemora B2B desk</b>{" "}
        <span className="lg:sr-only">
          — business enquiries, accounts with their own terms, quotes and orders.
        </span>
      </span>
      {waiting > 0 && <Pill label={`${waiting} new`} {...RED} />}
      <span className="font-semibold text-console-heading">Open →</span>
    </Link>
  );
}
