/*
 * Reads the three live lists of the business desk and passes them to `DeskView`, or shows why the
 * desk can't be opened.
 */
import { useNow } from "../../../lib/hooks";
import { combineStates } from "../../../platform/live";
import {
  b2bReadProblem,
  MASTERS_ONLY,
  useB2BAccounts,
  useB2BOrders,
  useBusinessEnquiries,
} from "../../../quotation/business/live-business";
import { useAdminContext } from "../../../staff/context";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { DeskView } from "./DeskView";

/** Business customers with their enquiries, agreed prices, quotes and orders. */
export function B2BDesk() {
  const { isMaster } = useAdminContext();
  // React needs the hooks to run on every render, so the access check is handed to them instead of
  // being placed around them.
  const enquiries = useBusinessEnquiries(isMaster);
  const accounts = useB2BAccounts(isMaster);
  const orders = useB2BOrders(isMaster);
  const now = useNow();
  // One failed list replaces the whole desk, as its figures combine all three. If several fail,
  // the first in this order is explained.
  const failed = [enquiries, accounts, orders].find((list) => list.failed);

  return (
    <AdminFrame title="B2B desk">
      {!isMaster || failed ? (
        <p role="alert">{failed ? b2bReadProblem(failed.error) : MASTERS_ONLY}</p>
      ) : (
        <DeskView
          state={combineStates(enquiries, accounts, orders)}
          enquiries={enquiries.rows}
          accounts={accounts.rows}
          orders={orders.rows}
          now={now}
        />
      )}
    </AdminFrame>
  );
}
