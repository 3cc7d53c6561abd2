/*
 * Loads one customer by the key and shows a loading ring, a problem or the whole record. The same
 * retry serves the "Try again" button and, as onChange, the record: after a save there, the
 * customer is fetched again and the new data flows down.
 */
import { Link, useLocation, useParams } from "react-router";
import { consolePaths } from "../../../base/paths";
import { digitsOf } from "../../../lib/phone";
import { asRecord, asText } from "../../../lib/records";
import { useRequest } from "../../../platform/use-request";
import { adminCustomer360 } from "../../../staff/customer-tools";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { LoadingRing } from "../../../staff/kit/LoadingRing";
import { Problem } from "../../../widgets/FormError";
import { CustomerRecord } from "./CustomerRecord";

/**
 * The key from the address. "lookup" stands for the phone number that the previous page has
 * passed on, which stays out of the address.
 */
function useCustomerKey(): string {
  const { key = "" } = useParams();
  const { state } = useLocation();
  // Any other key goes to the server as it stands in the address.
  if (key !== "lookup") return key;
  // "01711-000 001" becomes "phone:01711000001". Without a number the key stays empty, and the
  // page asks for one.
  const digits = digitsOf(asText(asRecord(state).phone));
  return digits && `phone:${digits}`;
}

const NOBODY = "Type the customer's phone number on the Customers page.";

/** Everything about a customer, from all channels. */
export function AdminCustomerPage() {
  const key = useCustomerKey();
  const { value, reason, retry } = useRequest(key, adminCustomer360);
  // With an empty key there is nothing to try again, so the hint takes the place of the reason and
  // the button is left out.
  const problem = key ? reason : NOBODY;
  if (!value) {
    return (
      <AdminFrame title="Customer">
        <AdminCard className="grid justify-items-center gap-4 p-8 text-center">
          {problem ? (
            <>
              <Problem text={problem} />
              <div className="flex flex-wrap justify-center gap-2">
                {key && <Button onClick={retry}>Try again</Button>}
                <Link to={consolePaths.customers} className={BUTTON_SECONDARY_CLASS}>
                  ← Back to customers
                </Link>
              </div>
            </>
          ) : (
            <>
              <LoadingRing className="text-console-faint" />
              <p role="status">Opening customer…</p>
            </>
          )}
        </AdminCard>
      </AdminFrame>
    );
  }
  // The key makes React build a new record for another customer, so that a half-filled wallet form
  // can't pass from one person to the next.
  return (
    <AdminFrame title={value.name || "Customer"}>
      <CustomerRecord key={value.key} customer={value} onChange={retry} />
    </AdminFrame>
  );
}
