/*
 * Serves the staff page for the affiliate programme: one action reads everything for display, the
 * others change something. Each change is looked up in CHANGES, where its function is already
 * wrapped in a permission check, so handleAffiliateDesk itself checks only viewers. Managers
 * decide about affiliates, and owners about rates, settings and payouts.
 */
import type { AffiliateDeskRequest, AffiliateOverview } from "../../../src/affiliate/operations";
import { newestFirst } from "../../../src/lib/time";
import { reject } from "../../errors";
import type { OperationContext } from "../handlers";
import { singleSellerOfNewCustomers } from "../staff/customers/new-customers";
import { requireManager, requireMaster, requireViewer } from "../staff-call";
import { decideAffiliate, rejectAffiliate, setApiAccess } from "./decide-affiliates";
import { affiliateView, payoutView } from "./me";
import { markPayoutPaid, rejectPayout } from "./payout-desk";
import { productRates, removeRate, setConfig, setRate } from "./settings-desk";
import { AFFILIATES, storedConfig, toAffiliate } from "./stored-affiliates";
import { clicksByCode } from "./stored-clicks";
import { affiliateAccounts } from "./stored-earnings";

type Dated = { createdAtMs: number };

/**
 * Payouts and commissions are gathered affiliate by affiliate, so they need sorting again once
 * they are in one list.
 */
const latestFirst = (a: Dated, b: Dated): number => b.createdAtMs - a.createdAtMs;

/** The whole programme, newest entries first. */
function overview({ store, accounts, now }: OperationContext): AffiliateOverview {
  // Both lookups are prepared once for the whole programme and then used for each affiliate in
  // turn.
  const accountOf = affiliateAccounts(store, now);
  const clicks = clicksByCode(store);
  // Affiliate and account travel as a pair, so the three lists below come from the same figures.
  // An affiliate without clicks under their code gets an empty list, and one without a known
  // account an empty email. The check for a single seller behind the new customers runs only for
  // payouts that still await a decision; others get null.
  const members = store
    .find({ collection: AFFILIATES })
    .map(toAffiliate)
    .sort(newestFirst)
    .map((affiliate) => ({ affiliate, account: accountOf(affiliate.uid) }));
  return {
    affiliates: members.map(({ affiliate, account }) => ({
      ...affiliateView(affiliate, account, clicks.get(affiliate.code) ?? []),
      uid: affiliate.uid,
      email: accounts.get(affiliate.uid)?.email ?? "",
      createdAtMs: affiliate.createdAt,
    })),
    payouts: members
      .flatMap(({ affiliate: { uid, name }, account }) =>
        account.payouts.map((payout) => ({
          ...payoutView(payout),
          name,
          newCustomersShop:
            payout.status === "requested" ? singleSellerOfNewCustomers(store, uid) : null,
        })),
      )
      .sort(latestFirst),
    commissions: members
      .flatMap(({ affiliate: { uid, code }, account }) =>
        account.earned.map(({ earning }) => ({ ...earning, affiliateUid: uid, code })),
      )
      .sort(latestFirst),
    rates: productRates(store),
    config: storedConfig(store),
  };
}

type Work<Request> = (request: Request, context: OperationContext) => void;

const byManagers =
  <Request>(work: Work<Request>): Work<Request> =>
  (request, context) => {
    // The permission check must come before the work, because the wrapped functions don't all
    // check the caller themselves.
    requireManager(context.caller, "marketplace", "decide about affiliates");
    work(request, context);
  };

/** Only owners change payouts and percentages. */
const byOwners =
  <Request>(work: Work<Request>): Work<Request> =>
  (request, context) => {
    requireMaster(context.caller);
    work(request, context);
  };

type Change = Exclude<AffiliateDeskRequest, { action: "overview" }>;

/**
 * The mapped type ties each action to a function for its own request, so an action added to the
 * request type without an entry here fails to compile. A new entry needs one of the two wrappers,
 * as nothing later checks permission.
 */
const CHANGES: { [Action in Change["action"]]: Work<Extract<Change, { action: Action }>> } = {
  approve: byManagers(decideAffiliate("approve")),
  pause: byManagers(decideAffiliate("pause")),
  resume: byManagers(decideAffiliate("resume")),
  reject: byManagers(rejectAffiliate),
  setApi: byManagers(setApiAccess),
  setRate: byOwners(setRate),
  removeRate: byOwners(removeRate),
  setConfig: byOwners(setConfig),
  payoutPaid: byOwners(markPayoutPaid),
  payoutReject: byOwners(rejectPayout),
};

/** Shows the programme to staff, and carries out their changes. */
export function handleAffiliateDesk(
  request: AffiliateDeskRequest,
  context: OperationContext,
): AffiliateOverview | { done: true } {
  if (request.action === "overview") {
    requireViewer(context.caller, "marketplace", "see affiliates");
    return overview(context);
  }
  // The action comes from the request, so it must be one of the table's own keys. A plain lookup
  // would also find inherited names such as "toString".
  if (!Object.hasOwn(CHANGES, request.action)) reject("invalid-argument", "Choose what to do.");
  // TypeScript can't link the looked-up function to the matching request type, so the cast bridges
  // that gap. It relies on the table pairing each action with its own function.
  const change = CHANGES[request.action] as Work<Change>;
  change(request, context);
  return { done: true };
}
