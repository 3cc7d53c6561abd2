/*
 * Sends the chosen basket lines as one order and keeps track of what became of the attempt. `send`
 * marks the request as begun before the call and settles it by the answer: an unknown answer
 * leaves it interrupted, a refusal becomes `problem`, and a result becomes `found` and, if orders
 * were made, goes on to `finish`. While interrupted, the hook looks for a stored result under the
 * request's id and passes it to the same `finish`. Price changes are offered only as long as the
 * basket still has the content that was sent.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { addressLine, type DeliveryAddress } from "../../account/address";
import { useBusy } from "../../lib/hooks";
import { sumOf } from "../../lib/numbers";
import { isUnknown, NOT_SENT } from "../../lib/result";
import { inBengali, inEnglish, type Sentence } from "../../lib/sentence";
import { orderJapanItems } from "../../picks/japan-orders";
import type { JapanOrderResult } from "../../picks/operations";
import { forgetOrderedItems } from "../../picks/request-draft";
import { useAuthUser } from "../../platform/session";
import { openOrderRequest, useStoredResult } from "../order-request";
import type { ChosenEntry, JapanBasket } from "./use-japan-basket";
import type { JapanCoupon } from "./use-japan-coupon";

/**
 * Receives the new orders and the cart lines to remove. `isEarlier` means that an earlier attempt
 * with different content had succeeded.
 */
export type OnJapanOrdered = (orderIds: string[], keys: string[], isEarlier: boolean) => void;

type JapanOrderOptions = {
  basket: JapanBasket;
  coupon: JapanCoupon;
  address: DeliveryAddress | null;
  email: string | null;
  onOrdered: OnJapanOrdered;
};

/** Identifies the content of an order: its lines and quantities. */
const contentOf = (entries: readonly ChosenEntry[]): string =>
  entries.map(({ line: { key, quantity } }) => `${quantity} ${key}`).join();

/** Places an order for the selected items. */
export function useJapanOrder({ basket, coupon, address, email, onOrdered }: JapanOrderOptions) {
  const { user } = useAuthUser();
  // Kept in state so that all renders work with the same request object and take the id from it.
  const [request] = useState(() => openOrderRequest<true>("japan"));
  // An attempt left unanswered before this mount counts as interrupted from the start, so its
  // stored result is looked up without a new order.
  const [interrupted, setInterrupted] = useState(() => request.unanswered() === true);
  const { busy, run } = useBusy();
  const [problem, setProblem] = useState<Sentence>("");
  const [found, setFound] = useState<{ result: JapanOrderResult; content: string } | null>(null);
  const { chosen, markSold } = basket;

  /** The new prices, if they are the only problem and the order hasn't changed since. */
  const changes =
    found?.content === contentOf(chosen) &&
    found.result.soldOut.length + found.result.needTeam.length === 0
      ? found.result.changed
      : [];
  // The changed price of a line, or the price it had. With `payBdt` 500 and a change to 550 it
  // gives 550; once the basket's content differs, `changes` is empty and it gives 500 again.
  const agreedBdt = ({ line, payBdt }: ChosenEntry): number =>
    changes.find(({ key }) => key === line.key)?.nowBdt ?? payBdt;

  // Without `orderedKeys`, all lines chosen now count as ordered. With chosen lines a and b and
  // `orderedKeys` of a, only a's link is forgotten and only a is reported to `onOrdered`.
  function finish({ orderIds, orderedKeys, isEarlier = false }: JapanOrderResult) {
    request.finish();
    coupon.remove();
    const keys = orderedKeys ?? chosen.map(({ line }) => line.key);
    forgetOrderedItems(
      chosen.filter(({ line }) => keys.includes(line.key)).map(({ line }) => line.url),
    );
    onOrdered(orderIds, keys, isEarlier);
  }

  async function send(acceptChanges: boolean) {
    if (!address || chosen.length === 0) return;
    setProblem("");
    // Read before `begin` marks this attempt, because a request that wasn't sent must fall back to
    // the state before it.
    const wasOpen = request.unanswered();
    request.begin(true);
    setInterrupted(false);
    const answer = await orderJapanItems({
      lines: chosen.map((entry) => {
        const { key, pickId, url, quantity, note } = entry.line;
        return {
          key,
          ...(pickId ? { pickId } : { url }),
          quantity,
          seenPriceBdt: acceptChanges ? agreedBdt(entry) : entry.payBdt,
          ...(note && { note }),
        };
      }),
      buyer: {
        name: address.recipientName,
        phone: address.phone,
        address: addressLine(address),
        ...(email && { email }),
      },
      acceptChanges,
      ...(coupon.accepted && { couponCode: coupon.accepted.code }),
      requestId: request.id(),
    });
    // Returns without settling, so the request stays begun and its id can still find the stored
    // result.
    if (isUnknown(answer)) return setInterrupted(true);
    // If an earlier attempt was open and this one wasn't sent, the value stays true and the order
    // remains interrupted. Any other known answer gives undefined, which closes the question.
    const stillOpen = !answer.ok && answer.code === NOT_SENT ? wasOpen : undefined;
    request.settle(stillOpen);
    setInterrupted(stillOpen === true);
    if (!answer.ok) return setProblem(answer.reason);
    const { data: result } = answer;
    if (result.couponError) {
      coupon.refuse({
        en: `${inEnglish(result.couponError)} Nothing was ordered — remove the coupon or try again.`,
        bn: `${inBengali(result.couponError)} কিছু অর্ডার হয়নি — কুপনটি সরিয়ে আবার চেষ্টা করুন।`,
      });
      return;
    }
    // Uses the same `chosen` as the lines sent above. If the customer changes a quantity during
    // the call, the contents differ and the new prices aren't applied.
    setFound({ result, content: contentOf(chosen) });
    markSold(result.soldOut.map(({ key }) => key));
    if (result.ok && result.orderIds.length > 0) finish(result);
  }

  // The answer was lost, but the order was placed.
  const placed = useStoredResult<JapanOrderResult>(
    "japanOrderRequests",
    user?.uid,
    interrupted && request.id(),
  );
  // Lets the effect call the latest `finish`, with the current basket and callbacks, while
  // depending on `placed` alone. As a dependency, `finish` would rerun the effect on each render.
  const finishPlaced = useEffectEvent(finish);
  useEffect(() => {
    if (placed) finishPlaced({ ...placed, isEarlier: true });
  }, [placed]);

  return {
    ordering: busy,
    /** Nobody knows whether the last order was placed. */
    interrupted,
    problem,
    findings: found && !found.result.ok ? found.result : null,
    /** The total at the new prices; null when there are none to accept. */
    changedTotalBdt: changes.length > 0 ? sumOf(chosen, agreedBdt) : null,
    order: (acceptChanges = false) => run(() => send(acceptChanges)),
  };
}

export type JapanOrder = ReturnType<typeof useJapanOrder>;
