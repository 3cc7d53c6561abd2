/*
 * Lays out the whole customer: header, tags, a summary line, figures and two columns of cards. The
 * customer comes in as one object and goes down to the cards, which read their own parts of it.
 * Notes and wallet can change data on the server, and both report it through the same onChange, so
 * that all the cards get the new state together.
 */
import { useMediaQuery } from "../../../lib/hooks";
import { formatTakaRounded as taka } from "../../../lib/money";
import { counted } from "../../../lib/words";
import type { Customer360 } from "../../../staff/customer-record";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Pill } from "../../../staff/kit/Pill";
import { StatTile } from "../../../staff/kit/StatTile";
import { CustomerChats } from "./CustomerChats";
import { CustomerHeader } from "./CustomerHeader";
import { CustomerNotes } from "./CustomerNotes";
import { CustomerOrders } from "./CustomerOrders";
import { CustomerRequests } from "./CustomerRequests";
import { CustomerWallet } from "./CustomerWallet";
import { tagColors } from "./tag-colors";

/**
 * In Tailwind, grid-cols-1 lets the column shrink below its content. Without it, a long word could
 * push the column wider than its place.
 */
const COLUMN_CLASS = "grid grid-cols-1 gap-4";

type CustomerRecordProps = { customer: Customer360; onChange: () => void };

/**
 * The warning depends on the exact tag text "Do not serve", so a renamed tag has to be changed
 * here too.
 */
export function CustomerRecord({ customer, onChange }: CustomerRecordProps) {
  const { tags, stats, olderOrders = [], chats = [], quotations } = customer;
  // The same width as Tailwind's default lg, at which the grid below gets its second column.
  // Change them together.
  const isWide = useMediaQuery("(min-width: 1024px)");
  // Placed once, depending on the width: after the orders on a narrow screen, at the top of the
  // side column on a wide one.
  const chatList = <CustomerChats chats={chats} />;
  // Older orders are counted apart from stats.orders: "3 orders from every channel, 2 older".
  const older = olderOrders.length > 0 ? `, ${olderOrders.length} older` : "";
  return (
    <>
      <CustomerHeader customer={customer} />
      {tags.length > 0 && (
        <p className="flex flex-wrap gap-1.5">
          {tags.map((tag) => (
            <Pill key={tag} label={tag} {...tagColors(tag)} />
          ))}
        </p>
      )}
      <p className="text-console-muted">
        Everything for this person in one place: {counted(stats.orders, "order")} from every channel
        {older}, {counted(chats.length, "chat")} and {counted(quotations.length, "quotation")}.
      </p>
      {tags.includes("Do not serve") && (
        <p role="alert" className="rounded-card bg-console px-4 py-3 font-semibold text-white">
          This customer is marked “Do not serve”. Read the notes before taking a new order.
        </p>
      )}
      <RecordTiles customer={customer} />
      <div className="grid grid-cols-1 items-start gap-4 lg:grid-cols-[minmax(0,1fr)_22rem]">
        <div className={COLUMN_CLASS}>
          <CustomerOrders customer={customer} />
          {!isWide && chatList}
          <CustomerRequests customer={customer} />
        </div>
        <div className={COLUMN_CLASS}>
          {isWide && chatList}
          <CustomerNotes customer={customer} onSaved={onChange} />
          <CustomerWallet customer={customer} onChanged={onChange} />
          <Addresses customer={customer} />
        </div>
      </div>
    </>
  );
}

/**
 * Plain colour strings for the tiles, unlike the kit's pill colours, which are objects to spread.
 */
const AMBER = "#B45309";
const RED = "#B91C1C";

function RecordTiles({ customer: { stats, wallet } }: { customer: Customer360 }) {
  const { orders, paidOrders, spentBdt, unpaid, unpaidBdt, cancelled } = stats;
  // The zeros are there for a missing wallet or pocket. The tile still shows a dash without a
  // wallet, so that "no account" doesn't look like an empty wallet.
  const { balanceBdt = 0, liteBdt = 0 } = wallet ?? {};
  // The warning colours are left out at zero, so a customer who owes nothing gets a plain tile.
  // The wallet figure adds both pockets: 0 money and 1,500 Lite give ৳1,500, with the two parts in
  // the note.
  return (
    <div className="grid grid-cols-2 gap-2 sm:grid-cols-3 xl:grid-cols-6">
      <StatTile label="Orders" value={orders} />
      <StatTile label="Paid orders" value={paidOrders} />
      <StatTile label="Spent" value={taka(spentBdt)} />
      <StatTile
        label="Waiting payment"
        value={unpaid}
        note={unpaidBdt !== 0 && taka(unpaidBdt)}
        {...(unpaid !== 0 && { color: AMBER })}
      />
      <StatTile label="Cancelled" value={cancelled} {...(cancelled !== 0 && { color: RED })} />
      <StatTile
        label="Zem Wallet"
        value={wallet ? taka(balanceBdt + liteBdt) : "—"}
        note={wallet ? `Money ${taka(balanceBdt)} · Lite ${taka(liteBdt)}` : "needs an account"}
      />
    </div>
  );
}

/**
 * The first address is labelled "latest", which relies on the list coming newest first.
 */
function Addresses({ customer: { address, addresses = [] } }: { customer: Customer360 }) {
  // The single address is used when there is no list, and dropped if it's empty.
  const all = addresses.length > 0 ? addresses : [address].filter(Boolean);
  if (all.length === 0) return null;
  // The texts serve as React keys, so the list must not hold the same address twice.
  return (
    <AdminCard className="wrap-anywhere grid gap-2 p-4">
      <h2 className="text-base text-console-heading">
        Delivery address{addresses.length > 1 && "es"}
      </h2>
      {all.map((text, at) => (
        <p key={text} className="whitespace-pre-line">
          {text} {at === 0 && all.length > 1 && <span className="text-console-muted">latest</span>}
        </p>
      ))}
    </AdminCard>
  );
}
