/*
 * Renders the same invoice lines twice, as a list and as a table, and leaves it to CSS to show the
 * one that fits the width. Both number the lines from 1 in the order given, so a change to what a
 * line shows usually has to be made in both.
 */
import { type InvoiceLine, NO_INVOICE_LINES } from "../../documents/invoice-data";
import { formatTaka } from "../../lib/money";

/** A table on wide screens and paper, a list on phones. */
export function InvoiceItems({ items }: { items: InvoiceLine[] }) {
  // Without this, an empty invoice would show a table head with no rows.
  if (items.length === 0) {
    return <p className="text-muted">{NO_INVOICE_LINES}</p>;
  }
  // Both are in the document at once; the sm breakpoint hides one of them, so no script has to
  // measure the screen.
  return (
    <>
      <ItemList items={items} />
      <ItemTable items={items} />
    </>
  );
}

/**
 * Delivery is mentioned only when it isn't 0, whereas the table prints its delivery column for
 * every line.
 */
const ItemList = ({ items }: { items: InvoiceLine[] }) => (
  <ol className="divide-y divide-line border-line border-y sm:hidden">
    {items.map(({ name, detail, qty, unitBDT, deliveryBDT, lineTotalBDT }, at) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: an item may stand there twice.
      <li key={at} className="py-3">
        <p className="font-semibold">
          {at + 1}. {name}
        </p>
        <p className="text-muted text-xs">{detail}</p>
        <p className="mt-1 flex justify-between gap-3 tabular-nums">
          <span>
            {qty} × {formatTaka(unitBDT)}
            {deliveryBDT !== 0 && ` + delivery ${formatTaka(deliveryBDT)}`}
          </span>
          <b>{formatTaka(lineTotalBDT)}</b>
        </p>
      </li>
    ))}
  </ol>
);

/**
 * Shared by the heads and cells of the number columns so that they line up; amounts don't wrap.
 */
const NUMBER = "py-2 pl-4 text-right whitespace-nowrap";

/**
 * Each row avoids a page break inside it, so an item's name and detail stay together on paper.
 */
const ItemTable = ({ items }: { items: InvoiceLine[] }) => (
  <table className="w-full tabular-nums max-sm:hidden">
    <thead className="border-ink border-b text-left text-xs">
      <tr>
        <th className="py-2 pr-3">#</th>
        <th className="py-2">Item</th>
        <th className={NUMBER}>Qty</th>
        <th className={NUMBER}>Unit</th>
        <th className={NUMBER}>Delivery</th>
        <th className={NUMBER}>Total</th>
      </tr>
    </thead>
    <tbody>
      {items.map(({ name, detail, qty, unitBDT, deliveryBDT, lineTotalBDT }, at) => (
        <tr
          // biome-ignore lint/suspicious/noArrayIndexKey: an item may stand there twice.
          key={at}
          className="break-inside-avoid border-line border-b align-top"
        >
          <td className="py-2 pr-3">{at + 1}</td>
          <td className="py-2">
            <b className="font-semibold">{name}</b>
            <span className="block text-muted text-xs">{detail}</span>
          </td>
          <td className={NUMBER}>{qty}</td>
          <td className={NUMBER}>{formatTaka(unitBDT)}</td>
          <td className={NUMBER}>{formatTaka(deliveryBDT)}</td>
          <td className={`${NUMBER} font-semibold`}>{formatTaka(lineTotalBDT)}</td>
        </tr>
      ))}
    </tbody>
  </table>
);
