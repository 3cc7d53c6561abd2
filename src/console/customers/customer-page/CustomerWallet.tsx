/*
 * Shows the two pockets of a customer's wallet, its history and, for a master admin, the form to
 * change it. The figures come from the loaded customer and aren't changed here: after an
 * adjustment, onChanged makes the parent load them again, and the new balances reach the pockets
 * and the form together.
 */
import { formatTakaRounded as taka } from "../../../lib/money";
import { formatDateTime } from "../../../lib/time-text";
import type { Customer360 } from "../../../staff/customer-record";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { useSectionAccess } from "../../../staff/section-access";
import { AdjustWallet } from "./AdjustWallet";

type CustomerWalletProps = { customer: Customer360; onChanged: () => void };

/** Wallet balances and their history. */
export function CustomerWallet({ customer, onChanged }: CustomerWalletProps) {
  const { uid, email, wallet } = customer;
  // Has to stay above the early return, because React needs the same hooks in the same order on
  // each render.
  const { isMaster } = useSectionAccess("marketplace");
  // Both are needed: the wallet for the figures, and the uid to address an adjustment.
  if (!wallet || !uid) {
    return (
      <AdminCard className="grid gap-2 p-4">
        <h2 className="text-base text-console-heading">Zem Wallet</h2>
        <p className="text-console-muted">
          This customer has no website account, so there is no wallet. Ask them to sign up with the
          same phone number.
        </p>
      </AdminCard>
    );
  }
  // A wallet without Lite money or a pending withdrawal counts as 0 for each.
  const { balanceBdt, liteBdt = 0, pendingWithdrawBdt = 0, ledger } = wallet;
  // The heading adds both pockets, and money being withdrawn is just noted, not subtracted. In the
  // balances for the form, "money" is balanceBdt and "lite" is liteBdt; swapped, the form would
  // check an amount against the wrong pocket.
  return (
    <AdminCard className="grid grid-cols-1 gap-3 p-4">
      <h2 className="flex justify-between gap-3 text-base text-console-heading tabular-nums">
        Zem Wallet <span>{taka(balanceBdt + liteBdt)}</span>
      </h2>
      <div className="grid grid-cols-2 gap-2">
        <Pocket
          name="Zem Money (withdrawable)"
          amountBdt={balanceBdt}
          note={pendingWithdrawBdt > 0 && `${taka(pendingWithdrawBdt)} being withdrawn`}
        />
        <Pocket name="Zem Lite (Zemora only)" amountBdt={liteBdt} />
      </div>
      <Ledger ledger={ledger} />
      {isMaster ? (
        <AdjustWallet
          uid={uid}
          email={email}
          balances={{ lite: liteBdt, money: balanceBdt }}
          onDone={onChanged}
        />
      ) : (
        <p className="text-console-muted">Only the master admin can add or take wallet money.</p>
      )}
    </AdminCard>
  );
}

/**
 * The note may be false, so that a caller can write a condition in place.
 */
type PocketProps = { name: string; amountBdt: number; note?: string | false };

const Pocket = ({ name, amountBdt, note }: PocketProps) => (
  <div className="rounded-[9px] bg-alt px-3 py-2">
    <p className="text-console-muted text-xs">{name}</p>
    <p className="font-bold text-base text-console-heading tabular-nums">{taka(amountBdt)}</p>
    {note && <p className="text-console-muted text-xs">{note}</p>}
  </div>
);

type LedgerProps = Pick<NonNullable<Customer360["wallet"]>, "ledger">;

/**
 * Lists the entries in the order in which they come, without sorting them. An entry without a note
 * shows its type in words, with spaces for the underscores.
 */
function Ledger({ ledger }: LedgerProps) {
  if (ledger.length === 0) return <p className="text-console-muted">No wallet activity yet.</p>;
  // Amounts from 0 up get a plus and the success colour. No minus is added here for the others,
  // which are left to the formatter.
  return (
    <ul className="max-h-72 divide-y divide-line overflow-y-auto">
      {ledger.map(({ id, pocket, type, note, amountBdt, atMs }) => (
        <li key={id} className="flex items-start justify-between gap-3 py-2">
          <div className="wrap-anywhere min-w-0">
            <p>
              {pocket === "lite" && <b>Lite </b>}
              {note || type.replaceAll("_", " ")}
            </p>
            <p className="text-console-muted text-xs">{formatDateTime(atMs)}</p>
          </div>
          <b
            className={`whitespace-nowrap tabular-nums ${amountBdt >= 0 ? "text-success" : "text-live"}`}
          >
            {amountBdt >= 0 && "+"}
            {taka(amountBdt)}
          </b>
        </li>
      ))}
    </ul>
  );
}
