import {
  ArrowRightLeft,
  Banknote,
  Building2,
  Car,
  ClipboardList,
  Cog,
  Cpu,
  Factory,
  FileCheck2,
  FileSignature,
  Globe,
  Languages,
  type LucideIcon,
  MessageSquareText,
  PackageCheck,
  Percent,
  Pill,
  Plane,
  Scale,
  ShoppingBag,
  Smartphone,
  Sparkles,
  Stethoscope,
  Store,
  ToyBrick,
  Tractor,
  Truck,
  Warehouse,
  Watch,
  Wrench,
} from "lucide-react";

export type Fact = { Icon: LucideIcon; title: string; body: string };

/** What is agreed with each business. */
export const TERMS: readonly Fact[] = [
  {
    Icon: Percent,
    title: "Handling fee",
    body: "Our fee for buying, receiving, checking and packing your goods in Japan — set for your account, not taken from a public price list.",
  },
  {
    Icon: Plane,
    title: "Delivery to Bangladesh",
    body: "The Japan-to-Bangladesh delivery cost, agreed for the kind of goods you buy and the volumes you send.",
  },
  {
    Icon: ArrowRightLeft,
    title: "Yen-to-taka rate",
    body: "The exchange rate used on your orders, agreed with you, so you can price your stock with confidence.",
  },
  {
    Icon: Scale,
    title: "Minimum order volume",
    body: "The order size your rates are built on. Reach it and your agreed rates apply to the whole order.",
  },
];

export const STEPS: readonly Fact[] = [
  {
    Icon: MessageSquareText,
    title: "Tell us what you source",
    body: "Products or links, your rough monthly volume and how often you order.",
  },
  {
    Icon: FileSignature,
    title: "Agree your terms",
    body: "Handling fee, delivery cost, yen rate, minimum order and below-minimum rates — in one price sheet.",
  },
  {
    Icon: ClipboardList,
    title: "Send your order",
    body: "A product list or links. We confirm availability and the total in Taka before buying.",
  },
  {
    Icon: PackageCheck,
    title: "We buy and check in Japan",
    body: "Zemora buys from the stores and suppliers, receives the goods and checks them.",
  },
  {
    Icon: Truck,
    title: "Delivered in Bangladesh",
    body: "Shipped to Bangladesh and delivered to you, with an invoice for every order.",
  },
];

export const SOURCES: readonly (readonly [name: string, Icon: LucideIcon])[] = [
  ["Cosmetics & skincare", Sparkles],
  ["Electronics & gadgets", Cpu],
  ["Auto parts (JDM)", Car],
  ["Watches & accessories", Watch],
  ["Toys, games & anime", ToyBrick],
  ["Fashion & bags", ShoppingBag],
  ["Supplements & food", Pill],
  ["Tools & hardware", Wrench],
  ["Industrial machinery", Factory],
  ["Agricultural machinery", Tractor],
  ["Medical equipment", Stethoscope],
  ["Anything legal to export", Globe],
];

export const AUDIENCES: readonly Fact[] = [
  {
    Icon: Store,
    title: "Shops & showrooms",
    body: "Restock Japanese products your customers ask for.",
  },
  {
    Icon: Smartphone,
    title: "Online & Facebook sellers",
    body: "Source regular stock for your page or website.",
  },
  {
    Icon: Warehouse,
    title: "Wholesalers & distributors",
    body: "Bulk and repeat orders on fixed terms.",
  },
  {
    Icon: Cog,
    title: "Workshops & factories",
    body: "Parts, tools and machinery from Japan.",
  },
  {
    Icon: Building2,
    title: "Offices & institutions",
    body: "Equipment and supplies for your organisation.",
  },
];

export const REASONS: readonly Fact[] = [
  {
    Icon: FileCheck2,
    title: "Terms in writing first",
    body: "Every rate is in your price sheet before your first order — including what changes below the minimum.",
  },
  {
    Icon: Globe,
    title: "Any Japanese source",
    body: "Amazon Japan, Rakuten, Mercari, Yahoo! Shopping, brand stores, or the supplier you name.",
  },
  {
    Icon: Languages,
    title: "We speak Japanese",
    body: "Zemora talks to Japanese sellers and suppliers for you, in Japanese.",
  },
  {
    Icon: Banknote,
    title: "Prices in Taka",
    body: "Each order is confirmed and invoiced in Taka, at the terms you agreed.",
  },
];

export const B2B_FAQ = [
  {
    q: "Who is Zemora B2B for?",
    a: "Businesses and traders in Bangladesh that buy from Japan regularly or in bulk: shops, online sellers, wholesalers, workshops, factories, offices and institutions.",
  },
  {
    q: "How is my price set?",
    a: "You and Zemora agree four things: the handling fee, the delivery cost to Bangladesh, the yen-to-taka rate and the minimum order volume. They are written in your price sheet before your first order, so every order is priced the same way.",
  },
  {
    q: "What happens if an order is below my minimum?",
    a: "It still goes ahead. The below-minimum handling fee and delivery rates in your price sheet apply, so you know the price before you confirm the order.",
  },
  {
    q: "Is the yen-to-taka rate fixed?",
    a: "The rate used on your orders, and how long it holds, are part of your agreement with Zemora.",
  },
  {
    q: "Where does Zemora buy from?",
    a: "From Japanese marketplaces and online stores such as Amazon Japan, Rakuten, Mercari, Yahoo! Shopping and Yahoo! Auctions, from brand stores, and from Japanese suppliers that you name.",
  },
  {
    q: "Do I get an invoice?",
    a: "Yes. Every order is confirmed in Taka and comes with an invoice.",
  },
  {
    q: "Is there anything you cannot source?",
    a: "Items that cannot legally leave Japan or enter Bangladesh. See our list of prohibited and restricted items, or ask us about a specific product.",
  },
];
