import { vi } from "vitest";
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../../../src/lib/time";
import { runTriggers } from "../../jobs";
import { remindUnpaidWinners } from "../../operations/auction/unpaid-wins";
import { updateAuctions } from "../../operations/japan-bids/update-auctions";
import { cancelForgottenOrders, completeDeliveredOrders } from "../../operations/order/schedules";
import type { Change } from "../../platform/changes";
import { ignoreRefusal } from "../ignore-refusal";
import { customerActions } from "./customers";
import { teamActions } from "./team";
import { openWorld, type RandomActions, type World } from "./world";

/** If these were as frequent as the others, few orders would ever be completed. */
const RARE = [
  ...["order", "fromJapan", "win", "cancel", "endBid", "undo", "wait", "refund"],
  ...["recordCash", "returnUnallocated", "depositFromWallet"],
  ...["quotation", "olderOrder", "olderRequest", "cancelOlder", "settleSeller"],
  ...["winFromJapan", "businessOrder", "cancelBusiness"],
];

const timeActions = (world: World): RandomActions => {
  const { dice, shop, transfers, log, choose, bringMessage } = world;
  return {
    message: () => bringMessage(choose(transfers.filter(({ isKnown }) => !isKnown))),

    wait() {
      vi.setSystemTime(Date.now() + dice.pick([HOUR_MS, DAY_MS, 3 * DAY_MS]));
      log.push("time goes by");
      cancelForgottenOrders(shop.store);
      completeDeliveredOrders(shop.store);
      updateAuctions(shop.store);
      remindUnpaidWinners(shop.store);
    },
  };
};

/**
 * Triggers run within the commit that they follow. Money must stay right even if they run late, in
 * another order, or twice. Returns a function that runs some of the waiting triggers.
 */
function delayTriggers({ dice, shop }: World): (rest?: "all") => void {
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
 * Simulates days in the shop: two customers and two members of staff take random actions on the same
 * orders. The same seed gives the same days. With an odd seed, triggers are delayed. `moreActions`
 * adds other people.
 */
export function openSimulation(
  seed: number,
  moreActions: (world: World) => RandomActions = () => ({}),
) {
  const world = openWorld(seed);
  const { dice, shop, transfers, bringMessage } = world;
  const others = moreActions(world);
  const follow = seed % 2 === 1 ? delayTriggers(world) : () => {};
  const steps: RandomActions = {
    ...customerActions(world),
    ...teamActions(world),
    ...timeActions(world),
    ...others,
  };
  const allSteps = Object.keys(steps);
  const taken = new Set<string>();
  return {
    ...world,
    allSteps,
    moreActions: Object.keys(others),
    taken,

    /** Takes one random action, which may be refused. */
    async goOn(): Promise<void> {
      const name = dice.below(7) > 0 ? dice.pick(allSteps) : "move";
      if (RARE.includes(name) && dice.below(6) > 0) return;
      vi.setSystemTime(Date.now() + 15 * MINUTE_MS);
      try {
        await steps[name]?.();
        taken.add(name);
      } catch (error) {
        ignoreRefusal(error);
      }
      follow();
    },

    /** Delivers all payment messages and runs all waiting triggers. */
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
