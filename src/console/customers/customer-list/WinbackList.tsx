/*
 * Splits the win-back candidates into those due for a message and those messaged recently. The due
 * ones are listed at once, the others behind a button that appears if there are any. Both groups
 * use the same row.
 */
import { useState } from "react";
import {
  WINBACK_DAYS,
  WINBACK_REMIND_DAYS,
  type WinbackCandidate,
} from "../../../staff/customers/winback";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import { CardList } from "../../../staff/kit/CardList";
import { EmptyCard } from "../../../staff/kit/EmptyCard";
import { WinbackRow } from "./WinbackRow";

type WinbackListProps = {
  /**
   * Expected with the best customers first, as the text on the page promises. Nothing is sorted
   * here, and filtering keeps the order within both groups.
   */
  customers: readonly WinbackCandidate[];
  now: number;
  /** False for members who may only view. */
  canMark: boolean;
};

/** Customers who haven't ordered for a while. */
export function WinbackList({ customers, now, canMark }: WinbackListProps) {
  const [isOpen, setIsOpen] = useState(false);
  // Each customer lands in exactly one group, so the two counts add up to the whole list: 12
  // candidates with 9 due give "9 to message" and "(3)" on the button.
  const due = customers.filter((customer) => customer.due);
  const others = customers.filter((customer) => !customer.due);
  // Rows in the second group get canMark as false even for managers, so somebody messaged recently
  // can't be marked again from there.
  return (
    <>
      <AdminCard title={`Win back · ${due.length} to message`}>
        <p className="text-console-muted">
          Paid before, no order for {WINBACK_DAYS}+ days. Send the ready WhatsApp message (no offers
          in it — add one yourself only if it is real), then tap “Messaged” so nobody asks them
          again for {WINBACK_REMIND_DAYS} days. Best customers first.
        </p>
      </AdminCard>
      {due.length === 0 && <EmptyCard text="Nobody to win back right now." />}
      <CardList
        rows={due}
        rowKey={({ key }) => key}
        card={(customer) => <WinbackRow customer={customer} now={now} canMark={canMark} />}
      />
      {others.length > 0 && (
        <Button
          aria-expanded={isOpen}
          onClick={() => setIsOpen(!isOpen)}
          className="justify-self-start"
        >
          {isOpen ? "Hide" : "Show"} messaged recently ({others.length})
        </Button>
      )}
      {isOpen && (
        <CardList
          rows={others}
          rowKey={({ key }) => key}
          card={(customer) => <WinbackRow customer={customer} now={now} canMark={false} />}
        />
      )}
    </>
  );
}
