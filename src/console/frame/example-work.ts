import type { WaitingWork } from "./badge-counts";

/** Nothing waits. */
export const work: WaitingWork = {
  orders: [],
  proxyRequests: [],
  lots: [],
  returns: [],
  activeBids: [],
  refundBids: [],
  products: [],
  sellers: [],
  stores: [],
  chats: [],
  unreadThreads: [],
  pendingThreads: [],
  pickQuestions: [],
  tickets: [],
  quoteLeads: [],
  productQuestions: [],
  lotQuestions: [],
  chatOrders: [],
};
