/*
 * Turns the loaded records into three titled groups of tiles. The figure functions do the
 * counting, and a small builder per group words the result as label, value and note. Each group
 * waits for its own data, so a slow count of conversations does not hold back orders or tickets.
 */
import { formatTakaRounded } from "../../../lib/money";
import type { Order } from "../../../order/order";
import { StatTile } from "../../../staff/kit/StatTile";
import {
  type conversationFigures,
  followupFigures,
  messageFigures,
  orderFigures,
  shareText,
  ticketFigures,
} from "./overview-figures";
import type { Days } from "./overview-range";
import type { useOverviewData } from "./use-overview-data";

/**
 * The label is also the React key, so it must be unique within its group.
 */
type Tile = [label: string, value: string | number, note: string];

type OverviewTilesProps = {
  days: Days;
  data: ReturnType<typeof useOverviewData>;
  /** Orders in the selected range. */
  orders: readonly Order[];
  /** Null until they are counted. */
  conversations: ReturnType<typeof conversationFigures> | null;
};

/**
 * Message totals come from the daily statistics, but conversations arrive already counted and are
 * null until then. Tickets are given the days as well, since some of their figures depend on the
 * period and others do not.
 */
export function OverviewTiles({ days, data, orders, conversations }: OverviewTilesProps) {
  const { followups, tickets } = data;
  return (
    <>
      <Tiles
        title="Conversations"
        tiles={conversationTiles(conversations, messageFigures(data.stats.rows))}
        isWhole={conversations !== null}
      />
      {!conversations && (
        <p role="status" className="text-console-muted">
          Counting conversations…
        </p>
      )}
      <Tiles
        title="Orders"
        tiles={orderTiles(orderFigures(orders), conversations?.assisted ?? 0)}
        isWhole={!data.orders.loading}
      />
      <Tiles
        title="Follow-ups and tickets"
        tiles={[
          ...followupTiles(followupFigures(followups.rows)),
          ...ticketTiles(ticketFigures(tickets.rows, days)),
        ]}
        isWhole={!followups.loading && !tickets.loading}
      />
    </>
  );
}

type TilesProps = {
  title: string;
  tiles: Tile[];
  /** True when all orders have loaded. */
  isWhole: boolean;
};

/**
 * Shows "…" for both value and note until isWhole, so a partial count is never taken for the
 * result. The labels are there from the start, which keeps the layout steady.
 */
const Tiles = ({ title, tiles, isWhole }: TilesProps) => (
  <section aria-label={title} className="grid grid-cols-1 gap-2">
    <h2 className="font-body font-bold text-base text-console-heading">{title}</h2>
    <div className="grid grid-cols-2 gap-2 lg:grid-cols-4">
      {tiles.map(([label, value, note]) => (
        <StatTile
          key={label}
          label={label}
          value={isWhole ? value : "…"}
          note={isWhole ? note : "…"}
        />
      ))}
    </div>
  </section>
);

/**
 * Lets the tiles be built before the count is ready; these zeros stay hidden behind "…".
 */
const NOTHING = { conversations: 0, byAi: 0, handedOver: 0, converted: 0, unmatched: 0 };

/**
 * Both sources have a byAi: in found it counts conversations, in the message figures it counts
 * messages, hence the new name. With 1 of 2 conversations handled by AI, the note starts "50% of
 * conversations"; with none at all, the share is "—".
 */
function conversationTiles(
  found: OverviewTilesProps["conversations"],
  { newThreads, inbound, byAi: messages, queued, failures }: ReturnType<typeof messageFigures>,
): Tile[] {
  const { conversations, byAi, handedOver, converted, unmatched } = found ?? NOTHING;
  // Chats that cannot be tied to a customer may hide an order, so the note mentions them, but only
  // if there are some.
  const unknown = unmatched > 0 ? ` · ${unmatched} chats had no phone to match` : "";
  return [
    ["Conversations", conversations, `${newThreads} new · ${inbound} messages in`],
    [
      "AI-handled",
      byAi,
      `${shareText(byAi, conversations)} of conversations · ${messages} AI messages`,
    ],
    ["Handed to a person", handedOver, `${queued} replies waited for OK · ${failures} AI failures`],
    [
      "Converted",
      shareText(converted, conversations),
      `${converted} of ${conversations} ordered${unknown}`,
    ],
  ];
}

/**
 * The assisted count comes from the conversation figures, because it needs to know when the AI
 * answered, which the orders alone do not tell.
 */
const orderTiles = (
  { orders, ended, salesBdt, atCheckout, byStaff }: ReturnType<typeof orderFigures>,
  assisted: number,
): Tile[] => [
  ["Orders", orders, `${ended} cancelled/refunded`],
  ["Sales", formatTakaRounded(salesBdt), "Excludes cancelled and refunded"],
  ["Website checkout", atCheckout, `${assisted} after an AI chat (7 days)`],
  ["Staff orders from chat", byStaff, "Order from chat + quotations"],
];

const followupTiles = ({
  sent,
  waiting,
  forTeam,
  done,
}: ReturnType<typeof followupFigures>): Tile[] => [
  ["Follow-ups sent by AI", sent, `${waiting} still waiting`],
  ["Follow-ups for the team", forTeam, `${done} marked done`],
];

/**
 * Open tickets are counted whatever their age. Opened and resolved cover only tickets created in
 * the period, so an older ticket resolved now is not in the second tile.
 */
const ticketTiles = ({ openNow, opened, resolved }: ReturnType<typeof ticketFigures>): Tile[] => [
  ["Tickets open now", openNow, `${opened} opened in period`],
  ["Tickets resolved", resolved, "Of those opened in period"],
];
