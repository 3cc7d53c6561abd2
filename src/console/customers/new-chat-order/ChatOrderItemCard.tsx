/*
 * Shows one item of the order: its link, the product's fields, delivery, a note and the price
 * worked out from them. The card keeps no state of its own; fields report partial changes to the
 * parent, which returns the updated item together with a new estimate.
 */
import { formatTakaRounded } from "../../../lib/money";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Field } from "../../../widgets/Field";
import { NumberField } from "../../../widgets/NumberField";
import { TextField } from "../../../widgets/TextField";
import { ItemFields } from "../order-entry/ItemFields";
import { ItemHead } from "../order-entry/ItemHead";
import { ProductLinkField } from "../order-entry/ProductLinkField";
import type { ChatOrderLine, ItemEstimate } from "./typed-chat-order";

type ChatOrderItemCardProps = {
  /** Position in the list, from 0. */
  at: number;
  item: ChatOrderLine;
  /**
   * Null while the item can't be priced; the card then leaves out the sum.
   */
  estimate: ItemEstimate | null;
  /**
   * Gets just the changed fields, which the parent merges into the line, so the others keep their
   * values.
   */
  onChange: (changes: Partial<ChatOrderLine>) => void;
  /** Missing if this is the only item. */
  onRemove: (() => void) | undefined;
};

export function ChatOrderItemCard({
  at,
  item,
  estimate,
  onChange,
  onRemove,
}: ChatOrderItemCardProps) {
  // The estimate's delivery is the typed amount or else the calculated one, so null means that
  // neither exists. Typing an amount, even 0, ends the request for it. Without an estimate there
  // is nothing to ask for yet.
  const isDeliveryNeeded = estimate !== null && estimate.deliveryBdt === null;
  return (
    <AdminCard className="grid grid-cols-1 gap-3 p-4">
      <ItemHead at={at} onRemove={onRemove} />
      <Field label="Product link (paste from the chat)">
        {(ties) => (
          <ProductLinkField
            {...ties}
            url={item.url}
            onChange={onChange}
            isUnread={item.isUnread}
            hint={item.hint}
            noLink="Paste a full link (https://…)"
            placeholder="https://jp.mercari.com/item/m…"
          />
        )}
      </Field>
      <ItemFields item={item} onChange={onChange} priceLabel="Price (¥)" />
      <div className="grid gap-3 sm:grid-cols-2">
        <NumberField
          label={
            <>
              Delivery ৳{" "}
              {isDeliveryNeeded ? (
                <span className="text-live">(type it)</span>
              ) : (
                <span className="font-normal text-console-muted">(leave empty = automatic)</span>
              )}
            </>
          }
          value={item.deliveryBdt}
          onChange={(deliveryBdt) => onChange({ deliveryBdt })}
          placeholder={estimate?.usualDeliveryBdt?.toString() ?? "e.g. 3500"}
        />
        <TextField
          label="Note (size, colour…)"
          maxLength={1_000}
          value={item.notes}
          onChange={(text) => onChange({ notes: text })}
        />
      </div>
      {estimate && <Sum estimate={estimate} />}
    </AdminCard>
  );
}

function Sum({ estimate }: { estimate: ItemEstimate }) {
  const { itemBdt, deliveryBdt, feeBdt, feePct, totalBdt } = estimate;
  // The dash marks a delivery cost that the total counts as 0: item 4,000 and fee 400 read
  // "delivery —" and 4,400.
  const delivery = deliveryBdt === null ? "—" : formatTakaRounded(deliveryBdt);
  return (
    <p className="rounded-[9px] bg-alt px-3 py-2 tabular-nums">
      Item {formatTakaRounded(itemBdt)} · delivery {delivery} · fee {formatTakaRounded(feeBdt)} (
      {feePct}%) = <b>{formatTakaRounded(totalBdt)}</b>
    </p>
  );
}
