/*
 * Draws one order of the buying queue: its heading and state, the buttons, and the panel that
 * staff have opened. useBuySteps supplies the stage, the open panel and the saving state, and the
 * same steps object goes to the buttons and to most forms, so they stay in step. The card itself
 * holds whether it is unfolded and the draft of what was paid and of the parcel. Changes and
 * finished work are reported upwards through onWork, onDone and onWeighed.
 */
import { useState } from "react";
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { useDraftTexts } from "../../../base/use-draft-state";
import { LotThumb } from "../../../japan-bids/LotThumb";
import { formatYenRounded } from "../../../lib/money";
import { timeAgo } from "../../../lib/time-text";
import { orderShortRef } from "../../../order/order-ref";
import { buyPriceJpy, buyRowPhoto, type JapanBuyRow } from "../../../proxy/buy-row";
import { Pill } from "../../../staff/kit/Pill";
import { QUEUE_TEXT_CLASS, QueueCard, QueueRest } from "../../../staff/kit/QueueCard";
import { PickRow } from "../../../staff/kit/QueueRows";
import { Problem } from "../../../widgets/FormError";
import { ApprovalPanel } from "./ApprovalPanel";
import { BoughtPanel } from "./BoughtPanel";
import { NO_PARCEL } from "./ParcelFields";
import { paidText } from "./paid-text";
import { SoldOutPanel } from "./SoldOutPanel";
import { ToBuyButtons } from "./ToBuyButtons";
import { ToBuyDetails } from "./ToBuyDetails";
import { ToBuyState, WaitingMarks } from "./ToBuyState";
import { TrackingPanel } from "./TrackingPanel";
import { isPriceProblem } from "./to-buy-list";
import { PROBLEM_EDGE, STAGE_STYLES } from "./to-buy-styles";
import { useBuySteps, type WorkOnRow } from "./use-buy-steps";
import { WeighPanel } from "./WeighPanel";

export const toBuyCardId = (orderId: string): string => `o-${orderId}`;

/** Stored while staff haven't changed the shop's price. */
const PRICE_OF_SHOP = "as in the shop";

/**
 * WorkOnRow brings the callbacks onWork and onDone. They are gathered as "work" below and handed
 * on to useBuySteps whole.
 */
type ToBuyCardProps = WorkOnRow & {
  row: JapanBuyRow;
  now: number;
  /** True when the page's address links to this card. */
  isFocused: boolean;
  /** True for the parcel to weigh next. */
  isFirst: boolean;
  /**
   * Matters at stage "way", where the card has a checkbox; the list can pick no other rows.
   */
  isPicked: boolean;
  onPick: (id: string, isPicked: boolean) => void;
  onWeighed: (row: JapanBuyRow, result: string) => void;
};

/** An order between payment and weigh-in, with its next step. */
export function ToBuyCard({
  row,
  now,
  isFocused,
  isFirst,
  isPicked,
  onPick,
  onWeighed,
  ...work
}: ToBuyCardProps) {
  const { id, order, request } = row;
  const steps = useBuySteps(row, work);
  const { stage, panel, problem } = steps;
  // Tells the caller that staff have begun on this row. The approval and weigh forms call it when
  // something in them changes.
  const hold = () => work.onWork(row);
  // Null until staff click: the card then follows its props. After that it holds their choice: ""
  // for folded, "details" for the facts, or "step" to go to the form as well.
  const [opened, setOpened] = useState<"" | "details" | "step" | null>(null);
  // A click outranks the props. A focused card starts open; the first click stores "" and it stays
  // folded although isFocused is still true, and the next click stores "details" or "step".
  const hasDetails = opened === null ? isFocused || isFirst : opened !== "";
  // One draft per order, shared by the bought and tracking panels, so a parcel number typed in one
  // is there in the other. The cost starts as a marker instead of a number: while it is unchanged,
  // the field shows the current buyPriceJpy and follows it if the shop's price moves. An unknown
  // price of 0 gives an empty field, not "0".
  const { typed, type } = useDraftTexts(`purchase ${id}`, { ...NO_PARCEL, cost: PRICE_OF_SHOP });
  // Cost is split off because the parcel fields take and return just the parcel's part of the
  // draft.
  const { cost, ...parcel } = typed;
  // The edge colours the card and the remainder is spread into the Pill. A price problem replaces
  // the edge but leaves the stage's pill.
  const { edge, ...pill } = STAGE_STYLES[stage];
  // What to look out for when buying. Parts that are missing turn into false, "" or undefined and
  // are filtered out: 2 pieces of variant "Blue" without notes gives "2 pieces · Blue", and a
  // single piece isn't mentioned.
  const wish = [
    order.quantity > 1 && `${order.quantity} pieces`,
    order.variantLabel || request?.variant,
    request?.notes && `“${request.notes}”`,
  ].filter(Boolean);
  // Clicking any opener of an unfolded card folds it, whichever one it was. The facts at the
  // bottom stay hidden on a card that is open merely because it is first to be weighed, which
  // leaves its form in view; they appear once staff fold it and open it again.
  return (
    <QueueCard
      id={toBuyCardId(id)}
      edge={isPriceProblem(row) ? PROBLEM_EDGE : edge}
      isFocused={isFocused}
      isPicked={isPicked}
      isFolded={!hasDetails}
    >
      <div className="flex gap-3">
        {stage === "way" && (
          <PickRow
            name={`order ${orderShortRef(id).slice(1)}`}
            checked={isPicked}
            onChange={(checked) => onPick(id, checked)}
          />
        )}
        <LotThumb photo={buyRowPhoto(row)} size={64} />
        <div className={QUEUE_TEXT_CLASS}>
          <div className="flex flex-wrap items-center gap-x-2 gap-y-1">
            <h2 className="line-clamp-2 min-w-0 text-base text-console-heading">
              <Link to={consolePaths.order(id)} className="hover:underline">
                {orderShortRef(id)} · {order.itemTitle || "Item"}
              </Link>
            </h2>
            <Pill {...pill} />
            <WaitingMarks row={row} stage={stage} now={now} />
          </div>
          <p className="mt-1 tabular-nums">
            {wish.length > 0 && <b className="text-console-heading">{wish.join(" · ")} · </b>}
            {whoAndWhere(row, now)}
          </p>
          <ToBuyState row={row} stage={stage} now={now} />
        </div>
      </div>
      {stage === "approve" && (
        <QueueRest>
          <ApprovalPanel row={row} steps={steps} onChange={hold} />
        </QueueRest>
      )}
      <ToBuyButtons
        row={row}
        steps={steps}
        hasDetails={hasDetails}
        onDetails={(what) => setOpened(hasDetails ? "" : what)}
      />
      <Problem text={problem} />
      {panel === "bought" && (
        <BoughtPanel
          row={row}
          steps={steps}
          cost={cost === PRICE_OF_SHOP ? String(buyPriceJpy(row) || "") : cost}
          onCost={(text) => type({ cost: text })}
          parcel={parcel}
          onParcel={type}
        />
      )}
      {panel === "soldOut" && (
        <SoldOutPanel row={row} onDone={() => work.onDone(row)} onClose={steps.close} />
      )}
      {panel === "tracking" && <TrackingPanel steps={steps} parcel={parcel} onParcel={type} />}
      {panel === "weigh" && (
        <WeighPanel
          orderId={id}
          isOpened={stage === "way" || opened === "step"}
          isRest={stage === "weigh"}
          onChange={hold}
          onDone={(result) => {
            // The row is reported as done before its result is passed on. The result goes to the
            // caller because a weighed order may leave the list, and its card with it.
            work.onDone(row);
            onWeighed(row, result);
          }}
        />
      )}
      {hasDetails && !(opened === null && isFirst) && <ToBuyDetails row={row} now={now} />}
    </QueueCard>
  );
}

function whoAndWhere({ order, request }: JapanBuyRow, now: number): string {
  // The price from the request, not the shop's live one; a missing or zero price drops the whole "
  // at …" part.
  const price = request?.jpyPrice ? ` at ${formatYenRounded(request.jpyPrice)}` : "";
  return [
    order.buyerName || "Customer",
    order.buyerPhone,
    `paid ${paidText(order)} ${timeAgo(order.createdAt, now)}`,
    `${request?.marketplace || "Japan shop"}${price}`,
  ]
    .filter(Boolean)
    .join(" · ");
}
