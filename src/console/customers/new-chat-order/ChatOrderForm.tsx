/*
 * Lays out the form for an order from a chat: channel, customer and item cards on one side, the
 * estimated total and the create button on the other. The draft lives in the order object that the
 * parent passes in; fields send their changes there, and the estimates are worked out again from
 * the draft on each render. They are for display, since the server prices the order itself.
 */
import { useIsDraftDecided } from "../../../chat/inbox/order-drafts";
import { formatTakaRounded } from "../../../lib/money";
import { ORDER_CHANNEL_LABELS, ORDER_CHANNELS } from "../../../order/channels";
import type { MasterPricingConfig } from "../../../pricing/master-pricing";
import { useEffectiveYenRate } from "../../../pricing/stored-pricing";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { panelClass } from "../../../staff/kit/panel-class";
import { BusyButton } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import { Notice } from "../../../widgets/Notice";
import { RestoredNotice } from "../../../widgets/RestoredNotice";
import { ChannelChoice } from "../order-entry/ChannelChoice";
import { CustomerFields } from "../order-entry/CustomerFields";
import { ChatOrderItemCard } from "./ChatOrderItemCard";
import {
  addOrderLine,
  changeOrderLine,
  estimateItem,
  isNearToldPrice,
  mayAddItem,
  removeOrderLine,
  totalOf,
} from "./typed-chat-order";
import type { ChatOrder } from "./use-chat-order";

/**
 * Pairs of key and label, in the order of ORDER_CHANNELS, built once because they don't depend on
 * the draft.
 */
const CHANNELS = ORDER_CHANNELS.map((key) => [key, ORDER_CHANNEL_LABELS[key]] as const);

type ChatOrderFormProps = { order: ChatOrder; pricing: MasterPricingConfig };

export function ChatOrderForm({ order, pricing }: ChatOrderFormProps) {
  // With change, a field passes the new values of top-level parts; with edit, a function gets the
  // current draft and returns the next. Items go through edit and are found by key, so a product
  // that is read late still lands on its own line after others were removed.
  const { draft, edit, change } = order;
  const { customer, channel, items, isFromChat, toldBdt, draftId } = draft;
  // The id is empty for an order that comes from no stored draft, but the hook still runs, as
  // hooks may not be conditional. A decided draft brings up a warning and leaves the button
  // usable.
  const isDecided = useIsDraftDecided(draftId);
  const { rate } = useEffectiveYenRate();
  // Holds one entry per item at the same index, which is how the cards find theirs. An item that
  // can't be priced yet has null here, so don't filter this list.
  const estimates = items.map((item) => estimateItem(pricing, item, rate));
  // Unpriced items count as 0, and so does a delivery cost that staff still have to type. With
  // items at 4,000, 2,500 and null the total reads 6,500, so it can be too low while the form is
  // unfinished.
  const totalBdt = totalOf(estimates);
  return (
    <div className="grid grid-cols-1 items-start gap-4 lg:grid-cols-[minmax(0,1fr)_22rem]">
      <div className="grid grid-cols-1 gap-4">
        <RestoredNotice form={order} look={BUTTON_SECONDARY_CLASS} />
        {isFromChat && (
          <Notice tone="info">
            Filled in from the chat. Check each item's price, quantity and kind before you create
            the order — links are read again from the shop now.
          </Notice>
        )}
        <AdminCard className="grid grid-cols-1 gap-3 p-4">
          <fieldset>
            <legend className="mb-2 font-bold text-base text-console-heading">
              Where did this order come from?
            </legend>
            <ChannelChoice
              value={channel}
              options={CHANNELS}
              onChange={(chosen) => change({ channel: chosen })}
            />
          </fieldset>
          <CustomerFields
            customer={customer}
            onChange={(typed) => change({ customer: typed })}
            addressHint="House, road, area, city"
          />
        </AdminCard>
        {items.map((item, at) => (
          <ChatOrderItemCard
            key={item.key}
            at={at}
            item={item}
            estimate={estimates[at] ?? null}
            onChange={(changes) => edit((now) => changeOrderLine(now, item.key, changes))}
            onRemove={
              items.length > 1 ? () => edit((now) => removeOrderLine(now, item.key)) : undefined
            }
          />
        ))}
        {mayAddItem(draft) && (
          <Button onClick={() => edit(addOrderLine)} className="justify-self-start">
            Add another item
          </Button>
        )}
      </div>
      <AdminCard className="grid grid-cols-1 gap-3 p-4 lg:sticky lg:top-bar">
        <div>
          <p className="text-console-muted">Estimated total (before multi-item saving)</p>
          <p className="font-extrabold text-2xl text-console-heading tabular-nums">
            {formatTakaRounded(totalBdt)}
          </p>
        </div>
        {toldBdt !== null && <Told toldBdt={toldBdt} totalBdt={totalBdt} />}
        <p className="text-console-muted">
          The server prices it again with today’s rate and applies the multi-item saving. Payment is
          due in 3 days.
        </p>
        {isDecided && (
          <Notice tone="warning" role="alert">
            A colleague has approved or removed this order meanwhile. Look into the chat before you
            make another one.
          </Notice>
        )}
        <Problem text={order.problem} />
        <BusyButton busy={order.busy} onClick={order.create} look={BUTTON_PRIMARY_CLASS}>
          Create order + link
        </BusyButton>
      </AdminCard>
    </div>
  );
}

/**
 * Compares the price agreed in the chat with the estimate; shown just for drafts that carry such a
 * price.
 */
function Told({ toldBdt, totalBdt }: { toldBdt: number; totalBdt: number }) {
  // Up to 10 taka either way still matches: for 5,000 told, 4,990 and 5,010 turn green and 5,011
  // amber.
  const matches = isNearToldPrice(toldBdt, totalBdt);
  return (
    <p className={panelClass(matches ? "green" : "amber")}>
      <span>
        Told the customer in the chat: <b>{formatTakaRounded(toldBdt)}</b>
        {matches ? " — matches." : " — check the prices before sending."}
      </span>
    </p>
  );
}
