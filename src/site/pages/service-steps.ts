import { auctionPaths, proxyPaths, shopPaths } from "../../base/paths";
import type { ServiceKind } from "../../base/services";
import { SHOP_DEPARTMENT_NAMES } from "../../shop/category-tree";
import { FIGURES } from "./figures";

const { auction, delivery, proxy, returns } = FIGURES;

type ServiceSteps = {
  name: string;
  steps: [title: string, text: string][];
  start: { label: string; path: string };
};

/** How each service goes, from the first look to the door. */
export const SERVICE_STEPS: Record<ServiceKind, ServiceSteps> = {
  shop: {
    name: "Zem Shop",
    steps: [
      [
        "Find a product",
        `Search the shop or browse its ${SHOP_DEPARTMENT_NAMES.length} departments of Japanese products, all from verified sellers.`,
      ],
      [
        "Order and pay",
        "Check out and pay Zemora by bKash or bank transfer. The seller never handles your money.",
      ],
      [
        "Seller ships",
        "Once we have confirmed your payment, the seller packs and ships. You get an email at every step.",
      ],
      [
        "Receive it",
        `It comes to your door, and you have ${returns.askDays} days to ask for a return if something is wrong.`,
      ],
    ],
    start: { label: "Open Zem Shop →", path: shopPaths.home },
  },
  proxy: {
    name: "Zem Proxy",
    steps: [
      [
        "Send the product link",
        "Paste a link from Amazon Japan, Rakuten, Mercari, Yahoo or any other Japanese shop.",
      ],
      [
        "Get your Taka price",
        `Your quote is item cost + ${proxy.fee} Zemora fee + delivery. There are no hidden charges.`,
      ],
      [
        "Accept and pay",
        "Pay by bKash or bank transfer. Then we buy your item, check it and pack it in Japan.",
      ],
      [
        "Delivered in Bangladesh",
        `Usually ${delivery.japanDays} days from order to door. We keep you posted on the way.`,
      ],
    ],
    start: { label: "Start a Zem Proxy request →", path: proxyPaths.home },
  },
  auction: {
    name: "Zem Auction",
    steps: [
      ["Find a lot", "Browse real lots from Japan: watches, cameras, skincare and hobby items."],
      [
        "Bid up to your maximum",
        "Set the most that you will pay. We bid for you one step at a time and keep your maximum secret.",
      ],
      [
        `Win and pay in ${auction.payDays} days`,
        `Add your delivery details and pay by bKash or bank transfer within ${auction.payDays} days.`,
      ],
      [
        "Delivered by Zem Logistics",
        "We ship it to you. Seller and buyer never share their addresses.",
      ],
    ],
    start: { label: "Browse Zem Auction →", path: auctionPaths.home },
  },
};
