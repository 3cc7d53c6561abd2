/*
 * Shows the order details collected in a chat as a collapsible box and passes them on to the order
 * form. The box appears only when the draft passes `isWorthShowing`; its heading tells whether the
 * draft is ready or what is missing. Opening the form first stores the details with
 * `saveOrderDraftHandoff` and then navigates, so the address carries just the thread id and a
 * draft flag. "Not an order" goes through the shared `actions` instead, and so waits for other
 * actions on the conversation.
 */
import { ChevronRight } from "lucide-react";
import { useState } from "react";
import { Link, useNavigate } from "react-router";
import { consolePaths, withQuery } from "../../../../base/paths";
import type {
  InboxThread,
  OrderDraft,
  PreparedOrderDraft,
} from "../../../../chat/inbox/inbox-thread";
import {
  displayPhoneFromKey,
  saveOrderDraftHandoff,
} from "../../../../chat/inbox/order-draft-handoff";
import { formatTaka } from "../../../../lib/money";
import { formatNumber } from "../../../../lib/numbers";
import { normalizeOrderChannel } from "../../../../order/channels";
import { Button } from "../../../../staff/kit/Button";
import { DetailRow } from "../../../../staff/kit/DetailRow";
import { panelClass } from "../../../../staff/kit/panel-class";
import { ExternalLink } from "../../../../widgets/ExternalLink";
import { ThreadButton } from "./ThreadButton";
import type { ThreadActions } from "./use-thread-actions";

/**
 * The Record type demands words for every part that `missing` can name, so a new part doesn't
 * compile until it has an entry here.
 */
const MISSING_FIELD_WORDS: Record<OrderDraft["missing"][number], string> = {
  items: "product (link, photo or item list)",
  name: "name",
  phone: "phone",
  address: "address",
};

/** True once the collected details are likely to become an order. */
const isWorthShowing = ({ wants, ready, items, products, name, phone, address }: OrderDraft) =>
  wants || ready || (items.length + products.length > 0 && Boolean(name || phone || address));

type OrderFromChatBoxProps = { thread: InboxThread; actions: ThreadActions };

/**
 * An order that the assistant has collected from the conversation. Staff can open it in the order
 * form.
 */
export function OrderFromChatBox({ thread, actions }: OrderFromChatBoxProps) {
  const { id, orderDraft: draft, orderDraftPrepared: prepared } = thread;
  const navigate = useNavigate();
  const [isOpen, setIsOpen] = useState(false);
  // The hooks stand above this return because React needs them in the same order on every render.
  // With `wants` and `ready` both false, one item plus a phone number shows the box, but one item
  // alone doesn't, and neither does a name without any item or product.
  if (!draft || !isWorthShowing(draft)) return null;

  // The draft comes in as an argument because TypeScript doesn't carry the null check above into a
  // hoisted function declaration.
  function openForm(current: OrderDraft) {
    // Gaps in the draft are filled from the thread. An empty name falls back to the thread's name,
    // while the phone falls back only when it is null or undefined. `draftId` is left out entirely
    // if no prepared order exists.
    saveOrderDraftHandoff({
      threadId: id,
      channel: normalizeOrderChannel(thread.channel),
      name: current.name || thread.name,
      phone: displayPhoneFromKey(current.phone ?? thread.phoneKey),
      address: current.address,
      urls: current.items.map(({ url }) => url),
      products: current.products,
      agreedTotalBdt: current.agreedTotalBdt,
      ...(prepared && { draftId: prepared.id }),
    });
    // Must come after the handoff is saved, since the query holds none of the collected details.
    navigate(withQuery(consolePaths.newChatOrder, { thread: id, draft: "1" }));
  }

  // For example, name and phone missing gives "name, phone". It is displayed only while the draft
  // isn't ready.
  const missing = draft.missing.map((part) => MISSING_FIELD_WORDS[part]).join(", ");
  return (
    <section aria-label="Order from this chat" className={`${panelClass("green")} px-3! py-1!`}>
      <div className="flex items-center gap-2">
        <h3 className="min-w-0 grow font-body font-normal text-sm">
          <button
            type="button"
            aria-expanded={isOpen}
            onClick={() => setIsOpen(!isOpen)}
            className="flex min-h-9 w-full items-center gap-1 text-left pointer-coarse:min-h-11"
          >
            <ChevronRight
              size={16}
              aria-hidden="true"
              className={`shrink-0 ${isOpen ? "rotate-90" : ""}`}
            />
            <span className="truncate">
              <b className="text-console-heading">Order from this chat</b> ·{" "}
              {draft.ready ? "Ready to create" : `Missing: ${missing}`}
            </span>
          </button>
        </h3>
        <Button primary onClick={() => openForm(draft)}>
          {draft.ready ? "Create order + pay link" : "Open order form"}
        </Button>
      </div>
      {isOpen && (
        <div className="grid grid-cols-1 gap-3 pb-2">
          {!draft.ready && <p>Missing: {missing}</p>}
          {draft.wants && <p>Customer wants to order</p>}
          {draft.ready && prepared && <PreparedLink prepared={prepared} />}
          <Details draft={draft} />
          <div className="flex flex-wrap items-center gap-x-3 gap-y-2">
            <ThreadButton
              actions={actions}
              name="no-order"
              onClick={() => actions.change("no-order", { orderDraft: "dismiss" })}
            >
              Not an order
            </ThreadButton>
            <p className="min-w-0 flex-1 basis-60 text-console-muted text-xs">
              Prices are read from the shop on the next screen. Nothing goes to the customer until
              you send it.
            </p>
          </div>
        </div>
      )}
    </section>
  );
}

/**
 * Problems take precedence over the price: with 2 problems the link asks for a check and shows no
 * total, with 0 it shows the formatted total.
 */
const PreparedLink = ({ prepared: { problems, totalBdt } }: { prepared: PreparedOrderDraft }) => (
  <Link
    to={consolePaths.chatOrders}
    className="justify-self-start font-semibold underline underline-offset-2"
  >
    {problems > 0 ? "Priced — needs a check" : `Priced ${formatTaka(totalBdt ?? 0)}`} · approve in
    Chat orders →
  </Link>
);

const PRODUCT_SOURCES = { photo: "Photo", team: "Team list", customer: "Customer" };

const readable = (url: string): string => url.replace(/^https?:\/\/(www\.)?/, "");

/**
 * Shows what the chat itself has given. Name and phone are not filled from the thread here, so a
 * field can read as unknown although `openForm` passes on the thread's value.
 */
const Details = ({ draft }: { draft: OrderDraft }) => (
  <div className="min-w-0">
    <ul className="grid grid-cols-1 gap-1.5">
      {draft.items.map(({ url, source, by }) => (
        <li key={url} className="flex items-baseline gap-2">
          <Tag>{source}</Tag>
          <ExternalLink href={url} className="min-w-0 truncate underline underline-offset-2">
            {readable(url)}
          </ExternalLink>
          <span className="ml-auto shrink-0 text-console-muted text-xs">
            {by === "team" ? "team sent" : "customer sent"}
          </span>
        </li>
      ))}
      {draft.products.map(({ title, qty, priceJpy, from }) => (
        <li key={`${from} ${title}`} className="flex items-baseline gap-2">
          <Tag>{PRODUCT_SOURCES[from]}</Tag>
          <span className="min-w-0">
            {title} ×{qty}
            {priceJpy && ` · ¥${formatNumber(priceJpy)}`}
          </span>
        </li>
      ))}
    </ul>
    {draft.agreedTotalBdt && (
      <p className="pt-2 font-semibold">Team told them: {formatTaka(draft.agreedTotalBdt)}</p>
    )}
    <div className="pt-1">
      <DetailRow label="Name" value={draft.name || UNKNOWN} />
      <DetailRow label="Phone" value={displayPhoneFromKey(draft.phone) || UNKNOWN} />
      <DetailRow label="Address" value={draft.address || UNKNOWN} />
      {draft.email && <DetailRow label="Email" value={draft.email} />}
    </div>
  </div>
);

/**
 * Declared below `Details`, which works because `Details` reads it while rendering, after the
 * whole module has been evaluated.
 */
const UNKNOWN = "not in the chat yet";

/**
 * An empty string is returned as it is and React draws nothing for it, so an item without a source
 * gets no empty label.
 */
const Tag = ({ children }: { children: string }) =>
  children && (
    <span className="shrink-0 rounded-[4px] bg-white px-1.5 font-semibold text-console-muted text-xs">
      {children}
    </span>
  );
