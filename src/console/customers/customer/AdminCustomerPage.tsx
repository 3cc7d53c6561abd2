/*
 * Shows one customer's record, or a card that says why there is none yet. The address gives a key,
 * useCustomer turns the key into an answer, and a successful answer goes to CustomerRecord. The
 * same reload function serves the "Try again" button and the record's onChange, so a change asks
 * for the customer again.
 */
import { Link, useLocation, useParams } from "react-router";
import { consolePaths } from "../../../base/paths";
import { digitsOf } from "../../../lib/phone";
import { asRecord, asText } from "../../../lib/records";
import { type Result, refuse } from "../../../lib/result";
import type { Customer360 } from "../../../staff/customer-record";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { LoadingRing } from "../../../staff/kit/LoadingRing";
import { Problem } from "../../../widgets/FormError";
import { CustomerRecord } from "./CustomerRecord";
import { useCustomer } from "./use-customer";

/** Whom the address names; "lookup" is whoever has the phone number that the last page has passed on. */
function useCustomerKey(): string {
  const { key = "" } = useParams();
  const { state } = useLocation();
  if (key !== "lookup") return key;
  // The number comes from the router's state, not from the address. Digits 123 become "phone:123";
  // without digits the key stays "", which the page answers with NOBODY.
  const digits = digitsOf(asText(asRecord(state).phone));
  return digits && `phone:${digits}`;
}

const NOBODY: Result<Customer360> = refuse(
  "Type the customer's phone number on the Customers page.",
);

/** Everything about one customer, whichever way they have bought or written. */
export function AdminCustomerPage() {
  const key = useCustomerKey();
  const [answer, reload] = useCustomer(key);
  // useCustomer asks nothing for an empty key and would stay null, so without NOBODY the loading
  // ring would turn forever.
  const result = key ? answer : NOBODY;
  // True both for null (still loading) and for a refusal; the card below tells the two apart.
  if (!result?.ok) {
    return (
      <AdminFrame title="Customer">
        <AdminCard className="grid justify-items-center gap-4 p-8 text-center">
          {result ? (
            <>
              <Problem text={result.reason} />
              <div className="flex flex-wrap justify-center gap-2">
                {key && <Button onClick={reload}>Try again</Button>}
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
  // The record is keyed by data.key: a reload of the same customer keeps its local state, another
  // customer starts afresh.
  const { data } = result;
  return (
    <AdminFrame title={data.name || "Customer"}>
      <CustomerRecord key={data.key} customer={data} onChange={reload} />
    </AdminFrame>
  );
}
