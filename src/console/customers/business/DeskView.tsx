/*
 * Puts the desk together: header, message, tiles, tabs and the two dialogs. Which tab and record
 * are open is held by `useDeskChoices`, and the tabs change it through the same `choose` function.
 * The live records flow down from here, as do the figures and alerts worked out from them. Dialogs
 * and tabs report a finished save back up, where it becomes the message above the tiles.
 */
import { sitePaths } from "../../../base/paths";
import type { LiveState } from "../../../platform/live";
import { ActionLink } from "../../../staff/kit/ActionLink";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { Button } from "../../../staff/kit/Button";
import { DeskNotice, useDeskMessage } from "../../../staff/kit/DeskNotice";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { AccountsTab } from "./AccountsTab";
import { AccountDialog } from "./account/AccountDialog";
import { DeskOverview } from "./DeskOverview";
import { DeskTiles } from "./DeskTiles";
import { deskAlerts } from "./desk-alerts";
import { NEW_RECORD, openTab, useDeskChoices } from "./desk-choices";
import { type DeskRecords, deskFigures } from "./desk-figures";
import { EnquiriesTab } from "./EnquiriesTab";
import { OrdersTab } from "./OrdersTab";
import { QuoteDialog } from "./quote/QuoteDialog";

/**
 * The loading state is kept apart from the records, so that these can be passed on whole to the
 * figures, the alerts and the tabs.
 */
type DeskViewProps = DeskRecords & { state: LiveState };

/** The desk itself. `B2BDesk` checks access first. */
export function DeskView({ state, ...records }: DeskViewProps) {
  const { enquiries, accounts, orders, now } = records;
  // The choices can come from the page's address: one that names an order opens its dialog
  // directly. Closing a dialog means clearing its choice.
  const [choices, choose] = useDeskChoices();
  const { tab, account, order } = choices;
  const [message, report] = useDeskMessage();
  // Worked out before the loading check, because the tiles and the tab counts are drawn outside
  // `WhenLoaded`. Both cover all records, whichever tab is open.
  const figures = deskFigures(records);
  const alerts = deskAlerts(records);
  // The choice holds an id, and the record is looked up on each render, so an open dialog gets a
  // colleague's changes. Null can mean a new account or an id that matches nothing. That is why
  // the dialog's condition also tests for `NEW_RECORD`: an unknown id opens no dialog.
  const openAccount = accounts.find(({ id }) => id === account) ?? null;
  // Follows the same rule as the account. Each dialog has its choice as `key`, so going from one
  // record to another starts a fresh form instead of keeping the text typed for the first.
  const openOrder = orders.find(({ id }) => id === order) ?? null;

  // Gives a tab no count while loading or at zero. A list that hasn't arrived yet would otherwise
  // look like an empty one.
  const countOf = (count: number) => (state.loading || count === 0 ? undefined : count);
  // Decides about the hint alone. "New quote" is disabled whenever there are no accounts, but the
  // advice to create one waits until loading has shown that there really are none.
  const lacksAccount = !state.loading && accounts.length === 0;

  // For successes that need no next step. The account dialog reports by itself because it can add
  // one.
  const tell = (text: string) => report({ ok: true, text });

  return (
    <>
      <p className="-mb-3 flex items-center gap-1.5 font-bold text-console-muted text-xs lg:sr-only">
        <span aria-hidden="true" className="size-1.5 rounded-full bg-b2b" />
        Zemora B2B
      </p>
      <AdminPageHeader
        title="B2B desk"
        subtitle="Enquiries, business accounts with their own terms, quotes and orders — in one place."
        actions={
          <>
            <ActionLink to={sitePaths.consult}>B2B page</ActionLink>
            <Button onClick={() => choose({ account: NEW_RECORD })}>New account</Button>
            <Button
              primary
              disabled={accounts.length === 0}
              title={lacksAccount ? "Create an account first" : undefined}
              onClick={() => choose({ order: NEW_RECORD, quoteFor: "" })}
            >
              New quote
            </Button>
          </>
        }
      />
      <DeskNotice message={message} onClose={() => report(null)} />
      <DeskTiles figures={figures} loading={state.loading} />
      <SegmentedTabs
        label="Parts of the desk"
        value={tab}
        onChange={(next) => choose(openTab(next))}
        options={[
          { key: "overview", label: "Overview", count: countOf(alerts.length) },
          { key: "enquiries", label: "Enquiries", count: countOf(figures.newEnquiries) },
          { key: "accounts", label: "Accounts", count: countOf(accounts.length) },
          { key: "orders", label: "Quotes & orders", count: countOf(orders.length) },
        ]}
      />
      <WhenLoaded of={state} skeleton={<LoadingQueue text="Loading the B2B desk…" />}>
        {tab === "overview" && (
          <DeskOverview {...records} figures={figures} alerts={alerts} onOpen={choose} />
        )}
        {tab === "enquiries" && (
          <EnquiriesTab
            enquiries={enquiries}
            accounts={accounts}
            now={now}
            onOpen={choose}
            onDone={tell}
          />
        )}
        {tab === "accounts" && <AccountsTab {...records} search={choices.q} onOpen={choose} />}
        {tab === "orders" && (
          <OrdersTab
            orders={orders}
            hasAccounts={accounts.length > 0}
            show={choices.show}
            onOpen={choose}
          />
        )}
        {(account === NEW_RECORD || openAccount) && (
          <AccountDialog
            key={account}
            account={openAccount}
            now={now}
            onClose={() => choose({ account: "" })}
            onSaved={(text) =>
              report({
                ok: true,
                text,
                ...(openAccount && {
                  next: {
                    label: "Write a quote",
                    // The saved account travels on as `quoteFor`, which the quote dialog receives
                    // as `wantedAccount`. An account that was just being added has no
                    // `openAccount`, so its message comes without this button.
                    take: () => choose({ order: NEW_RECORD, quoteFor: openAccount.id }),
                  },
                }),
              })
            }
          />
        )}
        {(order === NEW_RECORD || openOrder) && (
          <QuoteDialog
            key={order}
            accounts={accounts}
            order={openOrder}
            wantedAccount={choices.quoteFor}
            onClose={() => choose({ order: "", quoteFor: "" })}
            onSaved={tell}
          />
        )}
      </WhenLoaded>
    </>
  );
}
