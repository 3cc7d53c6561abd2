import type { CodBuyerFlag } from "../order/cod/cod-buyer-flags";
import type { CodCheckout, CodStage } from "../order/cod/cod-checkout";
import type { Order } from "../order/order";
import type { OrderPhase } from "../order/status";
import type { CustomerCounts, CustomerTab } from "./customers/customer-list";
import type { CustomerSummary } from "./customers/customer-summary";
import type { WinbackCandidate } from "./customers/winback";
import type { SalesDay } from "./orders/daily-sales";
import type { Bucket, ChartView } from "./orders/order-chart";
import type { Filters } from "./orders/order-filters";
import type { OrderGroup, StageSum } from "./orders/order-list";
import type { PeriodDays } from "./orders/period";
import type { SalesReport } from "./orders/sales-report";
import type { ServiceChoice } from "./orders/service-choices";

/** Orders of all times that match, newest first. `count` is the most that a page shows at first. */
type FoundOrders = {
  orders: Order[];
  /** The number of all that match. */
  found: number;
};

type CustomerFilters = { tab: CustomerTab; q: string };

type BoardFilters = { stage: OrderPhase | "all"; q: string; service: ServiceChoice };

export type StaffListOperations = {
  listOrders: (
    filters: Filters & { count: number },
  ) => FoundOrders & { valueBdt: number; tabs: OrderGroup[] };

  /** The same orders as a spreadsheet. */
  listOrdersAsCsv: (filters: Filters) => string;

  /** Orders at a stage of the board, or at all, with the sums of every stage. */
  listBoard: (
    filters: BoardFilters & { count: number },
  ) => FoundOrders & { summary: Record<OrderPhase, StageSum> };

  /** The same orders as a spreadsheet. */
  listBoardAsCsv: (filters: BoardFilters) => string;

  /**
   * Everybody who has placed an order: the first `count` who match, and counts of all customers.
   * `markedAtMs` only tells a new question from an earlier one: when the team last wrote to
   * somebody to win them back.
   */
  listCustomers: (filters: CustomerFilters & { count: number; markedAtMs: number }) => {
    customers: CustomerSummary[];
    /** Only for its own tab. */
    winback: WinbackCandidate[];
    counts: CustomerCounts;
  };

  /** The same customers as a spreadsheet. */
  listCustomersAsCsv: (filters: CustomerFilters) => string;

  /** A customer's orders, newest first; see `customerKey`. */
  ordersOfCustomer: (customer: { key: string }) => Order[];

  /**
   * What the Cash on Delivery desk needs of finished orders: the checkouts of a stage without
   * calls to make, counts of all, and what to know about each buyer, by the key of the checkout.
   */
  codHistory: (filters: { stage: CodStage | null; q: string }) => {
    checkouts: CodCheckout[];
    counts: Record<CodStage, number>;
    flags: Record<string, CodBuyerFlag[]>;
  };

  /** Sales of the last days, and their value in as many days before. */
  salesReport: (period: { days: PeriodDays }) => { report: SalesReport; beforeBdt: number };

  /** Orders and sales of the last twelve months or weeks, oldest first. */
  orderChart: (steps: { view: ChartView }) => Bucket[];

  /** Sales of each of the last 60 days. */
  dailySales: (nothing: object) => SalesDay[];
};
