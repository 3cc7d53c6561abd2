/*
 * Holds the English questions and answers of the FAQ and turns them into the lists that the pages
 * use. ANSWERS is the one place to edit: it groups pairs of question and answer under their
 * category, and both FAQ_CATEGORIES and ALL_FAQS are derived from it, so names and order agree.
 * Figures, paths and the office address are inserted into the texts once, when the module loads.
 * The tests expect ten questions in each category, unique questions that end in a question mark,
 * and answers of at most 450 characters.
 */
import { OFFICE_ADDRESS } from "../../base/contact-info";
import { sitePaths } from "../../base/paths";
import { WEIGHT_PROMISE } from "../../order/weight-promise";
import { OFFICE_AREA } from "../../platform/operator";
import { PRODUCT_DOMAIN } from "../../platform/settings";
import { FIGURES } from "../pages/figures";

/**
 * category has to match a name in the list of categories exactly, because QuestionBrowser filters
 * by equality. q is the heading and also the source of the link id, so rewording a question
 * changes its address, and earlier links no longer open it: "Where is the Dhaka office?" is
 * reached by "#where-is-the-dhaka-office". a is plain text. QuestionItem puts it into a paragraph,
 * where React would show any markup as typed, so the web addresses inside answers are text to read
 * and not links to click.
 */
export type FaqEntry = { category: string; q: string; a: string };

/**
 * Shared figures keep answers consistent with each other: returns.refundBusinessDays appears in
 * three of them and delivery.japanDays in two. The sentence around a figure decides what it must
 * contain. "days", "hours" and "links" are written in the text, so those figures come without a
 * unit, while proxy.mostValue, delivery.insideDhaka and customs.declaredJewelry stand alone and
 * have to bring their currency along. The values are copied into the texts at load time, and a
 * name that does not exist would appear as "undefined".
 */
const { auction, customs, delivery, proxy, returns } = FIGURES;

/**
 * The || also replaces an empty address, which ?? would let through and so leave a gap in the
 * sentence. The fallback names the area and adds the city, whereas OFFICE_ADDRESS is used as it is
 * and must mention the city itself if visitors are to read it. The result goes into the answer to
 * "Where is the Dhaka office?" right before a full stop, so neither form should end with one. The
 * English area name is taken because the answers here are in English.
 */
const dhakaOffice = OFFICE_ADDRESS || `${OFFICE_AREA.en}, Dhaka`;

/** The questions and answers of each category, in display order. */
const ANSWERS: Record<string, [question: string, answer: string][]> = {
  Buying: [
    [
      "How does Zem Proxy buying work?",
      "Send us the link of anything sold in a Japanese online shop and you get the full price in Taka. After you accept and pay, our team in Japan buys the item, checks it, packs it and sends it to you in Bangladesh.",
    ],
    [
      "Which marketplaces can I order from?",
      "Amazon Japan, Rakuten, Mercari, Yahoo! Auctions, Yahoo! Shopping, ZOZOTOWN, UNIQLO, MUJI, Bic Camera and most other Japanese online shops. If you have a link, we can usually buy it.",
    ],
    [
      "Can you buy from a Japanese shop that is not on your list?",
      "Usually yes. Paste the product link into a Zem Proxy request and our team checks the shop and the item before you pay anything.",
    ],
    [
      "How is the price calculated?",
      `It is the item price, shipping inside Japan, shipping from Japan to Bangladesh, a ${proxy.fee} service fee and delivery inside Bangladesh. You see the total in Taka before you pay.`,
    ],
    [
      "What happens if an item sells out before you can buy it?",
      "We tell you at once and refund what you paid for that item in full. If you like, we look for the same item in another Japanese shop.",
    ],
    [
      "Can I order several items at once?",
      `Yes. Put up to ${proxy.items} links into one Zem Proxy request, even from different shops. Bringing them together makes the delivery of each item cheaper.`,
    ],
    [
      "Is there a minimum order, and how much can one request hold?",
      `There is no minimum: one small item is fine. If the items of one request are worth more than ${proxy.mostValue} together, our team works out the price instead of the automatic quote.`,
    ],
    [
      "How do I track my shop order?",
      `Open My Orders in your account, or go to ${PRODUCT_DOMAIN}${sitePaths.trackOrder} and type your order number or phone number. We also email you at every step.`,
    ],
    [
      "Can I cancel an order after I have placed it?",
      "Before payment, always and for free. After payment you get a full refund as long as the shop seller has not shipped, or, with Zem Proxy, as long as we have not bought the item in Japan. Bids and wins in Zem Auction can't be cancelled. A Zem Bid can be, until Zemora has bid in Japan.",
    ],
    [
      "What if the Japanese seller cancels my order?",
      "You get back what you paid for that item. This happens now and then on flea-market sites, where a seller may withdraw a listing even after it was bought.",
    ],
  ],
  Shipping: [
    [
      "How does an item travel from Japan to Bangladesh?",
      "The shop sends it to our address in Japan. There we check and pack it, then it flies to Dhaka, passes customs and goes to your door.",
    ],
    [
      "How long does a Zem Proxy order take?",
      `Usually ${delivery.japanDays} days from payment confirmation to delivery. That covers buying, delivery inside Japan, our check, the flight and customs.`,
    ],
    [
      "How long does a Zem Shop order take?",
      `Usually ${delivery.shopDays} days after your payment is confirmed, because the goods are already in Bangladesh. The product page shows the seller's own estimate.`,
    ],
    ["Are there limits on weight and size?", `Hardly any. ${WEIGHT_PROMISE.en}`],
    [
      "Can you combine several items into one shipment?",
      "Yes. Items that you order together are collected at our address in Japan and travel together where that is possible. The saving is shown in your price.",
    ],
    [
      "Do you check items before they leave Japan?",
      "Yes. Our team in Japan opens every Zem Proxy parcel, compares the item with what you ordered and takes photos before it is packed for the flight.",
    ],
    [
      "Where can I see how far my parcel has come?",
      "On the order's page under My Orders. You also get an email when it is bought, shipped, in Bangladesh, out for delivery and delivered.",
    ],
    [
      "What if my parcel is lost or damaged on the way?",
      `Report it from your order's page within ${returns.askDays} days of delivery, with photos of the item and its packaging. Once the case is confirmed you get a full refund within ${returns.refundBusinessDays} business days.`,
    ],
    [
      "Which items can't be shipped from Japan?",
      "Anything that may not leave Japan or enter Bangladesh: weapons, explosives, drugs, toxic chemicals and counterfeits, for example. We check every request before you pay.",
    ],
    [
      "Who delivers my parcel inside Bangladesh?",
      `A courier brings it to your door anywhere in the country. Inside Dhaka that usually takes ${delivery.insideDhakaDays} days once the parcel is here, elsewhere ${delivery.outsideDhakaDays} days.`,
    ],
  ],
  Customs: [
    [
      "What items are prohibited?",
      `Weapons, explosives, illegal drugs, toxic chemicals, counterfeit goods or money, obscene material and products of endangered animals. The full list is at ${PRODUCT_DOMAIN}${sitePaths.prohibited}.`,
    ],
    [
      "Do I have to declare my items to customs myself?",
      "No. We declare everything that we ship from Japan and do the paperwork. Just tell us the truth about what you order, so that the declaration is right.",
    ],
    [
      "Who is responsible if customs holds my parcel?",
      "We send customs the papers they ask for and keep you informed. The decision itself is theirs, so a hold is not covered by our money-back guarantee.",
    ],
    [
      "Do I pay import duty on top of my price?",
      "Most orders need nothing more. If customs asks for a duty that was not in your price, we tell you the amount before delivery.",
    ],
    [
      "What is the highest value I can bring in at once?",
      `We set no limit. Above ${proxy.mostValue} in one request our team prices it by hand, and tells you what customs may ask for.`,
    ],
    [
      "Can I order supplements or medicine?",
      "Sealed supplements and everyday health products are usually fine in small amounts. Prescription medicine needs a copy of your prescription, and controlled substances are never allowed.",
    ],
    [
      "Do you guarantee that my parcel clears customs?",
      "No honest service can. We check every item against the rules before you pay and declare it correctly, which is why problems are rare.",
    ],
    [
      "What happens if customs confiscates an item?",
      "Customs decides alone and its decision can't be refunded by us. We give you every paper we receive and help you to answer, if an answer is possible.",
    ],
    [
      "Does customs restrict items by weight or value?",
      `Yes. Alcohol, tobacco and jewellery over ${customs.declaredJewelry}, for example, need a declaration or come in limited amounts. We tell you before you pay if your item is one of these.`,
    ],
    [
      "How do Bangladesh customs differ from Japan's?",
      "Japan looks at what may leave the country, Bangladesh at what may come in and at the duty on it. An item has to pass both, and we check it against both lists.",
    ],
  ],
  Payments: [
    [
      "Who do I pay?",
      "Zemora, not the seller. Only with cash on delivery do you pay the courier instead. Refunds always come from us.",
    ],
    [
      "What payment methods are accepted?",
      "bKash and Nagad (Send Money), bank transfer and your Zem Wallet. Some Zem Shop orders can also be paid in cash on delivery.",
    ],
    [
      "When do I pay for a Zem Proxy order?",
      "After you have seen the full price and accepted it. We buy the item in Japan as soon as your payment is confirmed.",
    ],
    [
      "When do I pay for a Zem Shop order?",
      "Right after you place it: the next page shows where to send the money and has a box for your transaction ID. With cash on delivery you pay the courier.",
    ],
    [
      "When do I pay for a lot that I won on Zem Auction?",
      `Within ${auction.payDays} days after the auction ends. After that the win may be cancelled and the lot offered to the next bidder.`,
    ],
    [
      "What is inside a Zem Proxy price?",
      "The item price at the day's yen rate, shipping inside Japan, shipping to Bangladesh, our service fee and delivery here. The fee is a percentage that depends on the kind of item, and your price shows it.",
    ],
    [
      "Can I see prices in yen?",
      "Yes, switch between Taka and yen at the top of the page. You always pay in Taka.",
    ],
    [
      "How long does it take to confirm my payment?",
      "Usually minutes. A team member compares your transaction ID with the money received, and you get an email as soon as it is confirmed.",
    ],
    [
      "How do I get a refund?",
      `Approved refunds are sent by bKash or bank transfer within ${returns.refundBusinessDays} business days, usually to the account you paid from. What you paid from your Zem Wallet goes back there.`,
    ],
    [
      "Are there any hidden fees?",
      "No. Item, service fee and delivery are shown before you pay. If customs ever asks for a duty that was not included, we tell you before delivery.",
    ],
  ],
  Delivery: [
    [
      "How can I receive my order in Bangladesh?",
      "A courier brings it to the address that you give with your order, anywhere in the country.",
    ],
    [
      "What does delivery inside Bangladesh cost?",
      `Nothing more for what comes from Japan: it is in your price. Zem Shop orders usually cost ${delivery.insideDhaka} inside Dhaka and ${delivery.outsideDhaka} outside; the checkout shows it.`,
    ],
    [
      "Can I send it to another address than my own?",
      "Yes. Give the name, phone number and address of whoever receives it when you order. The courier calls that number.",
    ],
    [
      "Where is the Dhaka office?",
      `Our Dhaka office is at ${dhakaOffice}. Please message us before you come, so that somebody is there for you.`,
    ],
    [
      "Can somebody else take my parcel?",
      "Yes, anybody at your address can. Keep your phone within reach, because the courier calls before he comes.",
    ],
    [
      "What if I am not at home when the courier comes?",
      `The courier tries once more. Please contact us within ${delivery.newTimeHours} hours to agree on a time; after ${delivery.keptDays} days without word from you the parcel waits at our Dhaka office.`,
    ],
    [
      "How is my delivery confirmed?",
      "The order's page changes to delivered and you get an email. If it says so but you have received nothing, write to us at once.",
    ],
    [
      "What if the item arrives damaged?",
      `Take photos of the item and its packaging and report it from your order's page within ${returns.askDays} days of delivery. If the damage is confirmed you get a full refund.`,
    ],
    [
      "How long does the money-back guarantee take?",
      `Once your case is confirmed, the full amount is refunded within ${returns.refundBusinessDays} business days.`,
    ],
    [
      "Can I reschedule my delivery?",
      "Yes, as long as the parcel is not out for delivery yet. Write to us in the chat or on WhatsApp with your order number and the day that suits you.",
    ],
  ],
  "Business Imports": [
    [
      "Can I order in bulk to resell in Bangladesh?",
      "Yes. Many of our customers are shops and online sellers. Tell us the products and amounts, and our business team works out a price for the whole lot.",
    ],
    [
      "Do you offer business accounts?",
      `Yes. A business account has its own price terms, agreed with you before your first order. Ask for one at ${PRODUCT_DOMAIN}${sitePaths.consult}.`,
    ],
    [
      "Is there a maximum value for a business order?",
      `No. Above ${proxy.mostValue} in one request our team prices it by hand; for regular large orders a business account is easier, where we plan the shipments with you.`,
    ],
    [
      "Can a large order be split into several shipments?",
      "Yes. We can send it in parts as the goods arrive at our address in Japan, so that you can start selling earlier.",
    ],
    [
      "How are prices set for larger volumes?",
      "Business prices follow the terms of your account: item price, service fee and delivery for the amounts you order. You get a written quotation before you pay.",
    ],
    [
      "Do I get receipts and invoices?",
      "Yes. You can download an invoice for every order from its page under My Orders, and business orders come with a quotation and a receipt as well.",
    ],
    [
      "Can I repeat the same order every month?",
      "Yes. Tell our business team what you need and how often, and we prepare the next quotation from your last order.",
    ],
    [
      "Is there a discount when I order more?",
      "Delivery gets cheaper for each item when several travel together, and your price shows that saving. Businesses with regular orders agree on terms of their own.",
    ],
    [
      "Is the service useful for students and people living abroad?",
      "Yes. Students order books, stationery and electronics from Japan, and people who live abroad send gifts to their family: order online and give an address in Bangladesh.",
    ],
    [
      "Which customs documents do I get for a business import?",
      "We prepare the invoice and the packing list for what we ship from Japan and give you copies. If your goods need a permit, we tell you before you order.",
    ],
  ],
  "Amazon Japan": [
    [
      "Does Amazon Japan ship to Bangladesh directly?",
      "Only a small part of its range, and often at a high price. We have the item sent to our address in Japan and bring it to you, so you can choose from nearly everything.",
    ],
    [
      "Can I use my own Amazon account?",
      "You don't need one. Send us the link and we buy the item from our account in Japan, so that its delivery and any problem with the shop are in our hands.",
    ],
    [
      "What about returns and warranty for Amazon Japan items?",
      "If the item arrives damaged or wrong, we settle it with the shop or refund you. Makers' warranties usually hold in Japan only, so ask us before you buy expensive electronics.",
    ],
    [
      "Do I need Amazon Prime?",
      "No. We order for you, and the price that you see already includes what the shop charges for delivery inside Japan.",
    ],
    [
      "What do people in Bangladesh buy most from Amazon Japan?",
      "Skincare, watches, headphones, camera gear, stationery, books and toys. Japanese editions are often cheaper there, or not sold anywhere else.",
    ],
    [
      "Can you buy from other sellers on Amazon Japan?",
      "Yes. Many items are sold by independent shops on Amazon. We look at the seller's ratings before we buy and tell you if something seems wrong.",
    ],
    [
      "Can I order digital or restricted items from Amazon Japan?",
      "No gift cards, downloads or subscriptions: they work in Japan only. Items that may not be flown or imported, such as loose lithium batteries, are not possible either.",
    ],
    [
      "The Amazon Japan page is in Japanese, so how do I choose?",
      "You can switch Amazon Japan to English at the top of its page. Or send us the link with your size, colour or model, and we make sure that the right one is bought.",
    ],
    [
      "Do I pay Amazon Japan in yen?",
      "No. You pay Zemora in Taka, by bKash, Nagad or bank transfer. We pay the shop in yen.",
    ],
    [
      "How long does an Amazon Japan order take to reach me?",
      `Usually ${delivery.japanDays} days from payment confirmation, like every Zem Proxy order. Amazon is among the fastest shops inside Japan, so it is rarely the one to wait for.`,
    ],
  ],
  Rakuten: [
    [
      "Why does the same product have many sellers on Rakuten?",
      "Rakuten is a mall of independent shops, and each sets its own price and delivery charge. Send us the link of the shop that you prefer, or ask us to compare.",
    ],
    [
      "Do I earn Rakuten points?",
      "No. Points belong to Japanese Rakuten accounts. With us you collect points of your own, which come into your Zem Wallet when your order is delivered.",
    ],
    [
      "When are prices lowest on Rakuten?",
      "During its big sales, which come several times a year. Prices and stock change quickly then, so accept and pay soon after you get your price.",
    ],
    [
      "Are Rakuten sellers reliable?",
      "Shops on Rakuten are registered companies and are rated by their customers. We still check each shop before we buy, and the item when it arrives.",
    ],
    [
      "Can I order from Rakuten Books and Rakuten Fashion?",
      "Yes. Send the link as with any other shop. For clothes and shoes, add your size and colour as the page shows them.",
    ],
    [
      "How do you check a Rakuten seller?",
      "We look at the shop's ratings, its reviews and how long it has been open. If we would not buy there ourselves, we tell you before you pay.",
    ],
    [
      "Do I have to read Japanese to order from Rakuten?",
      "No. Paste the link and we read the page for you. If a choice has to be made, we ask you in English or Bengali.",
    ],
    [
      "Can I combine items from several Rakuten shops?",
      "Yes. Add all the links to one request. Each shop sends its parcel to our address in Japan, and from there the items travel together where possible.",
    ],
    [
      "What is the difference between Rakuten Global and Rakuten Japan?",
      "The international pages show a part of the range and only shops that ship abroad. On the Japanese site you find everything, and that is where we buy.",
    ],
    [
      "Can I return something bought on Rakuten?",
      "A change of mind can't be accepted after we have bought the item in Japan. If the shop sent the wrong thing or it arrived damaged, we settle it with the shop or refund you.",
    ],
  ],
  Mercari: [
    [
      "What do the condition grades on Mercari mean?",
      "They run from new and unused, over nearly unused and no visible marks, to some marks, marks and poor condition. Sellers choose the grade themselves, so look at the photos as well.",
    ],
    [
      "Do you inspect Mercari items before shipping?",
      "Yes. When the item reaches us in Japan we compare it with the listing's photos and description before it leaves for Bangladesh.",
    ],
    [
      "What if a Mercari item does not match its photos?",
      "We raise it with the seller while the item is still in Japan, where it can be sent back. You then get a refund for that item.",
    ],
    [
      "What is anonymous shipping on Mercari?",
      "Seller and buyer don't see each other's name and address. For you nothing changes: the parcel comes to our address in Japan first.",
    ],
    [
      "Can you negotiate the price with a Mercari seller?",
      "Some sellers lower their price when they are asked, many don't. Write the price you hope for into the notes of your request. Popular items often sell before an answer comes.",
    ],
    [
      "Why do Mercari listings disappear so quickly?",
      "Most are single used items, and the first buyer gets them. Pay soon after you accept your price; if the item is gone by then, you get your money back.",
    ],
    [
      "Are branded items on Mercari authentic?",
      "Mercari forbids counterfeits, but it is a flea market. We look at the seller's history and the item itself, and for costly brands we advise sellers with many good ratings.",
    ],
    [
      "Is Mercari Japan the same as Mercari in the US?",
      "No. They are separate sites with different sellers and prices. We buy from Mercari Japan.",
    ],
    [
      "What are the rules for Mercari returns and disputes?",
      "A problem has to be raised before the purchase is confirmed to the seller, so we check the item as soon as it reaches us in Japan. Later returns are not possible on Mercari.",
    ],
    [
      "What is worth buying on Mercari?",
      "Used cameras and lenses, watches, bags, game consoles, anime figures and trading cards. Japanese sellers tend to look after their things and to describe every mark.",
    ],
  ],
  "Yahoo Auctions": [
    [
      "How does bidding on Yahoo! Auctions work?",
      "Paste the auction's link on our Zem Bid page, set the most you want to pay and leave a refundable deposit. Our team in Japan then bids for you.",
    ],
    [
      "Do you bid for me up to my maximum?",
      "Yes. We bid only as much as is needed to lead and never above your maximum. If you win for less, you pay the lower price.",
    ],
    [
      "What happens if somebody bids more than I do?",
      "You can raise your maximum while there is time. If you don't win, your deposit comes back to you.",
    ],
    [
      "When do the auctions end in Bangladesh time?",
      "Japan is three hours ahead of Bangladesh. An auction that ends at 10 PM in Japan ends at 7 PM in Dhaka.",
    ],
    [
      "How can I tell whether a Yahoo! Auctions seller is good?",
      "Look at the share of good ratings and at how many there are. We check this too before we bid, and warn you if a seller looks risky.",
    ],
    [
      "What is the difference between Buy It Now and an auction?",
      "With Buy It Now the price is fixed and the item is yours at once. In an auction the highest bid at the end wins. We can do both for you.",
    ],
    [
      "When do I pay after winning a Yahoo! auction?",
      "Your bid's page shows the amount and the last day to pay, together with the deposit that is already counted. We pay the seller in Japan for you.",
    ],
    [
      "Can you authenticate collectibles from Yahoo! Auctions?",
      "We compare the item with its listing and look for obvious signs of a copy, but we are no certified experts. For valuable pieces choose sellers who give a guarantee.",
    ],
    [
      "Are the auction fees included in the price you show me?",
      "Yes. The Taka price that you see before you bid contains our service fee and delivery to Bangladesh. It is worked out for your maximum, so winning for less costs less.",
    ],
    [
      "Can I change my mind after winning?",
      "No. A winning bid is a promise to buy, and the seller in Japan counts on it. Please bid only on what you really want.",
    ],
  ],
};

/**
 * Object.keys returns names in the order in which they are written, so moving a block in ANSWERS
 * moves its button and its questions together. That holds for names that are not whole numbers: a
 * key such as "2024" would jump to the front. The names serve as labels, as React keys and as
 * filter values, and the help centre puts its own topics after them, so a new name must differ
 * from those topics. A category without questions would still get a button, with the count (0).
 * readonly is checked by the compiler and does not freeze the array.
 */
export const FAQ_CATEGORIES: readonly string[] = Object.keys(ANSWERS);

/**
 * Flattens the groups and writes the category into each entry. The first pair under Buying becomes
 * { category: "Buying", q: "How does Zem Proxy buying work?", a: the text beside it }. Ten
 * categories of ten pairs give 100 entries, where 0 to 9 belong to Buying and 10 to 19 to
 * Shipping, in the same order as FAQ_CATEGORIES. The length is shown to visitors as the number of
 * answers. The same objects are shared by the list, the search and the structured data, so code
 * that wants to change an entry should copy it first, as QuestionBrowser does with a spread.
 */
export const ALL_FAQS: readonly FaqEntry[] = Object.entries(ANSWERS).flatMap(
  ([category, entries]) => entries.map(([q, a]) => ({ category, q, a })),
);
