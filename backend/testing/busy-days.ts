import { vi } from "vitest";
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../../src/lib/time";
import { runTriggers } from "../jobs";
import { remindUnpaidWinners } from "../operations/auction/unpaid-wins";
import { updateAuctions } from "../operations/japan-bids/update-auctions";
import { cancelForgottenOrders, completeDeliveredOrders } from "../operations/order/schedules";
import type { Change } from "../platform/changes";
import { customersSteps } from "./busy-customers";
import { type BusyPlace, type BusySteps, keepRefusal, openBusyPlace } from "./busy-place";
import { teamsSteps } from "./busy-team";

/** With as many of these as of the others, nothing would ever come to its end. */
const RARE = [
  ...["order", "fromJapan", "win", "cancel", "endBid", "undo", "wait", "refund"],
  ...["recordCash", "returnUnallocated", "depositFromWallet"],
  ...["quotation", "olderOrder", "olderRequest", "cancelOlder", "settleSeller"],
  ...["winFromJapan", "businessOrder", "cancelBusiness"],
];

const comesByItself = (place: BusyPlace): BusySteps => {
  const { dice, shop, transfers, log, choose, bringMessage } = place;
  return {
    message: () => bringMessage(choose(transfers.filter(({ isKnown }) => !isKnown))),

    wait() {
      vi.setSystemTime(Date.now() + dice.pick([HOUR_MS, DAY_MS, 3 * DAY_MS]));
      log.push("time goes by");
      cancelForgottenOrders(shop.store);
      completeDeliveredOrders(shop.store);
      updateAuctions(shop.store);
      remindUnpaidWinners(shop.store, shop.outbox);
    },
  };
};

/**
 * On the hosted platform, what follows from a change comes late, sometimes after what follows from the
 * next one, and sometimes twice. Answers the way to let some of it come.
 */
function hearLate({ dice, shop }: BusyPlace): (rest?: "all") => void {
  const unheard: Change[][] = [];
  shop.stopJobs();
  shop.documents.follow((changes) => unheard.push(changes));
  return (rest) => {
    while (unheard.length > 0 && (rest || dice.below(4) > 0)) {
      const at = dice.below(Math.min(unheard.length, 3));
      const [changes = []] = dice.below(8) > 0 ? unheard.splice(at, 1) : unheard.slice(at, at + 1);
      runTriggers(changes, shop.store, shop.outbox);
    }
  };
}

/**
 * Days on which two customers order, bid, pay, return and change their minds, while two of the team
 * work on all of it at once. The same seed is the same days, with an odd one as on the hosted platform.
 * Others may join them.
 */
export function openBusyDays(
  seed: number,
  othersSteps: (place: BusyPlace) => BusySteps = () => ({}),
) {
  const place = openBusyPlace(seed);
  const { dice, shop, transfers, bringMessage } = place;
  const others = othersSteps(place);
  const follow = seed % 2 === 1 ? hearLate(place) : () => {};
  const steps: BusySteps = {
    ...customersSteps(place),
    ...teamsSteps(place),
    ...comesByItself(place),
    ...others,
  };
  const allSteps = Object.keys(steps);
  const taken = new Set<string>();
  return {
    ...place,
    allSteps,
    othersSteps: Object.keys(others),
    taken,

    /** Somebody does something, or is refused. */
    async goOn(): Promise<void> {
      const name = dice.below(7) > 0 ? dice.pick(allSteps) : "move";
      if (RARE.includes(name) && dice.below(6) > 0) return;
      vi.setSystemTime(Date.now() + 15 * MINUTE_MS);
      try {
        await steps[name]?.();
        taken.add(name);
      } catch (error) {
        keepRefusal(error);
      }
      follow();
    },

    /** At last every message is there. */
    end(): void {
      for (const transfer of transfers) if (!transfer.isKnown) bringMessage(transfer);
      follow("all");
    },

    close() {
      shop.close();
      vi.useRealTimers();
    },
  };
}
