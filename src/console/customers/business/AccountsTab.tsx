/*
 * Lists the business accounts that match the search, each with figures worked out from the orders.
 * The search text isn't kept here: typing sends it to `onOpen` as `q`, and it comes back as
 * `search`.
 */
import { Building2 } from "lucide-react";
import { comparable } from "../../../lib/words";
import { CardList } from "../../../staff/kit/CardList";
import { EmptyCard } from "../../../staff/kit/EmptyCard";
import { QueueSearch } from "../../../staff/kit/QueueSearch";
import { AccountCard } from "./AccountCard";
import { DeskEmpty } from "./DeskEmpty";
import type { DeskChoices } from "./desk-choices";
import { accountFigures, type DeskRecords } from "./desk-figures";

type AccountsTabProps = Omit<DeskRecords, "enquiries"> & {
  search: string;
  onOpen: (choices: Partial<DeskChoices>) => void;
};

export function AccountsTab({ accounts, orders, now, search, onOpen }: AccountsTabProps) {
  // No accounts at all is a different case from no match. Here the search box is left out, while a
  // search without results keeps it so that the text can be changed.
  if (accounts.length === 0) {
    return (
      <DeskEmpty
        Icon={Building2}
        title="No business accounts yet"
        text="Make an account from an enquiry, or add one with “New account”. Each account keeps its own price sheet."
      />
    );
  }
  // Both sides go through `comparable`, so that they are matched in the same form.
  const wanted = comparable(search.trim());
  // The fields are joined into one text, so a search may run from the end of the company into the
  // contact name.
  const shown = accounts.filter(({ company, contactName, phone, city }) =>
    comparable([company, contactName, phone, city].join(" ")).includes(wanted),
  );
  return (
    <div className="grid gap-3">
      <QueueSearch
        label="Search accounts"
        placeholder="Search company, name, phone, city…"
        q={search}
        onQ={(q) => onOpen({ q })}
      />
      {shown.length === 0 && <EmptyCard text={`No account matches “${search}”.`} />}
      <CardList
        rows={shown}
        rowKey={({ id }) => id}
        card={(account) => (
          <AccountCard
            account={account}
            figures={accountFigures(account.id, orders)}
            now={now}
            onOpen={onOpen}
          />
        )}
      />
    </div>
  );
}
