import { consolePaths } from "../../base/paths";

/** Pages that belong together: each shows the others as tabs above it. */
export const SECTION_TAB_GROUPS: { title: string; paths: string[] }[] = [
  {
    title: "Orders",
    paths: [
      consolePaths.allOrders,
      consolePaths.orders,
      consolePaths.toBuy,
      consolePaths.bangladesh,
      consolePaths.cashOnDelivery,
      consolePaths.returns,
      consolePaths.priceWatch,
    ],
  },
  {
    title: "Requests & quotes",
    paths: [
      consolePaths.proxyRequests,
      consolePaths.newChatOrder,
      consolePaths.quoteLeads,
      `${consolePaths.quoteLeads}?view=b2b`,
      consolePaths.chatOrders,
      consolePaths.productRequests,
    ],
  },
  { title: "Auctions", paths: [consolePaths.bidRequests, consolePaths.auctions] },
  {
    title: "Customers",
    paths: [
      consolePaths.inbox,
      consolePaths.customers,
      consolePaths.inboxOverview,
      consolePaths.inboxKnowledge,
      consolePaths.support,
      consolePaths.moderation,
      consolePaths.chats,
    ],
  },
  {
    title: "Money",
    paths: [
      consolePaths.reports,
      consolePaths.funnel,
      consolePaths.taliKhata,
      consolePaths.affiliates,
      consolePaths.wallet,
      consolePaths.payouts,
      consolePaths.coupons,
      consolePaths.analytics,
    ],
  },
  {
    title: "Catalog & sellers",
    paths: [
      consolePaths.dailyItems,
      consolePaths.shopProducts,
      consolePaths.sellerApplications,
      consolePaths.sellerStores,
      consolePaths.sellerHealth,
    ],
  },
  {
    title: "Website & marketing",
    paths: [
      consolePaths.banners,
      consolePaths.marketing,
      consolePaths.stories,
      consolePaths.social,
      consolePaths.notifications,
    ],
  },
  {
    title: "Team & settings",
    paths: [
      consolePaths.masterSettings,
      consolePaths.team,
      consolePaths.admins,
      consolePaths.teamActivity,
      consolePaths.myWorkspace,
      consolePaths.pricingTiers,
      consolePaths.settings,
      consolePaths.auditLogs,
      consolePaths.activityLog,
    ],
  },
];
