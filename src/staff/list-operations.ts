import type { Order } from "../order/order";
import type { OrderPhase } from "../order/status";
import type { Filters } from "./orders/order-filters";
import type { OrderGroup, StageSum } from "./orders/order-list";
import type { ServiceChoice } from "./orders/service-choices";

/** Orders of all times that match, newest first. `count` is the most that a page shows at first. */
type FoundOrders = {
  orders: Order[];
  /** The number of all that match. */
  found: number;
};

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
};
