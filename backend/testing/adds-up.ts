import { expect } from "vitest";
import type { Order } from "../../src/order/order";
import { buildSellerStatement } from "../../src/seller/finance/statement";
import type { SellerPayout } from "../../src/seller/payout";

/** Checks the sums that a seller can add up: in each row, in the totals, and in the balances. */
export function expectStatementAddsUp(
  orders: readonly Order[],
  payouts: readonly SellerPayout[],
  because?: string,
): void {
  const { rows, summary } = buildSellerStatement(orders, payouts);
  for (const { orderId, salesBdt, commissionBdt, earningsBdt } of rows) {
    expect(salesBdt - commissionBdt, `${orderId} ${because}`).toBe(earningsBdt);
  }
  const { lifetimeSalesBdt, lifetimeCommissionBdt, lifetimeEarningsBdt } = summary;
  expect(lifetimeSalesBdt - lifetimeCommissionBdt, because).toBe(lifetimeEarningsBdt);
  const { paidOutBdt, paidToZemoraBdt, cashBdt, readyBdt, onHoldBdt } = summary;
  expect(paidOutBdt - paidToZemoraBdt + cashBdt + readyBdt + onHoldBdt, because).toBe(
    lifetimeEarningsBdt,
  );
}
