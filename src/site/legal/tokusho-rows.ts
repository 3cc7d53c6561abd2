/*
 * Builds the rows of the legal disclosure in Japanese, English and Bengali. The operator's details
 * and the shared figures are read once at load, small helpers fit them to each language, and
 * rows() turns each object into an ordered list of label and value without the empty ones. A fact
 * that changes must be edited in all three sets unless it comes from the shared details or
 * figures. The tests expect fourteen rows in each language.
 */
import { sitePaths } from "../../base/paths";
import { toBengaliDigits } from "../../lib/numbers";
import { OPERATOR_DETAILS } from "../../platform/operator";
import { PRODUCT_DOMAIN } from "../../platform/settings";
import { FIGURES } from "../pages/figures";
import { operatorAddress, withReading } from "./operator-texts";

/**
 * The keys are language codes. They select the rows, and the page also uses them as the list's
 * lang attribute. The values are the button names, each written in its own language.
 */
export const TOKUSHO_LANGUAGE_LABELS = { ja: "日本語", en: "ENGLISH", bn: "বাংলা" };

/**
 * Derived from the labels, so adding a language there makes the compiler demand a set of rows for
 * it in TOKUSHO_ROWS.
 */
export type TokushoLanguage = keyof typeof TOKUSHO_LANGUAGE_LABELS;

/**
 * The English legal name comes first in each language. Japanese and Bengali add their own form in
 * brackets, full-width in Japanese: "A（B）" against "A (B)". An empty email makes its row
 * disappear.
 */
const { legalName, japanPhone, email } = OPERATOR_DETAILS;
/**
 * The delivery times are ranges written as text with an en dash. "3–5" stays so in English,
 * becomes "3〜5" in Japanese through japanese(), and gets Bengali digits through toBengaliDigits.
 * The helper replaces the first dash it finds, so a value should hold a single range.
 */
const { delivery, auction, returns } = FIGURES;
/**
 * Domain and path are joined with nothing between them, so the slash has to come from one of the
 * two. The result appears as plain text inside the value, not as a link.
 */
const details = PRODUCT_DOMAIN + sitePaths.refundPolicy;

/** Japanese writes ranges with "〜". */
const japanese = (days: string): string => days.replace("–", "〜");

/**
 * Gives the number, a line break and the office hours; the page keeps line breaks in values.
 * Without a number the result is empty, so the whole row is dropped instead of showing hours with
 * nothing to call.
 */
const phone = (hours: string): string => japanPhone && `${japanPhone}\n${hours}`;

/** Skips values that aren't set. */
const rows = (values: Record<string, string>) =>
  Object.entries(values)
    .map(([label, value]) => ({ label, value }))
    .filter(({ value }) => value);

/**
 * The disclosure that Japanese law requires from online shops, with the same facts in each
 * language.
 */
export const TOKUSHO_ROWS: Record<TokushoLanguage, { label: string; value: string }[]> = {
  ja: rows({
    販売事業者: withReading(legalName.en, legalName.ja, "（", "）"),
    事業形態: "個人事業主（通信販売・購入代行・オンラインマーケットプレイス運営）",
    所在地: operatorAddress("ja", "\n"),
    電話番号: phone("（メールでのお問い合わせ推奨 / 受付時間：平日 10:00〜18:00 JST）"),
    メールアドレス: email,
    サービス名: "Zemora（ゼモラ）",
    サービス内容: `日本の商品をバングラデシュのお客様に販売し、またはお客様に代わって購入するサービスです。
・Zem Shop：審査を受けた出品者によるマーケットプレイス
・Zem Proxy：日本のショップでの購入代行と、バングラデシュへのお届け
・Zem Auction：出品者とお客様との間のオークション`,
    販売価格: `各商品ページ、お見積りおよびご購入手続きの画面に、バングラデシュ・タカで表示します。
Zem Proxy：商品代金＋Zemora手数料＋送料（すべてお見積りに表示します）`,
    商品代金以外の必要料金:
      "送料（ご注文の確定前に表示します）。バングラデシュの税関で関税が課される場合は、お届けの前にお知らせします。",
    支払方法:
      "bKash、Nagad、銀行振込、Zem Wallet、代金引換（Zem Shopの一部のご注文）、ShurjoPay（利用可能な場合）",
    支払時期: `注文時（Zem Auctionは落札後${auction.payDays}日以内、代金引換は商品のお受け取り時）`,
    サービス提供時期: `お支払いの確認後（代金引換はご注文の確認後）に、発送または買付けを開始します。
Zem Shop：通常${japanese(delivery.shopDays)}日でお届け
Zem Proxy：通常${japanese(delivery.japanDays)}日でお届け`,
    "キャンセル・返金ポリシー": `・お支払い前：いつでもキャンセルできます。
・Zem Shop：出品者が発送するまではキャンセルでき、全額を返金します。
・Zem Proxy：商品を買い付けるまではキャンセルでき、全額を返金します。
・Zem Auction：入札および落札は、取り消すことができません。
・Zem Shop、Zem Auction：破損、品違い、または説明との相違がある場合は、お届けから${returns.askDays}日以内に返品できます。
・Zem Proxy：配送中の紛失または破損の場合は、全額を返金します。
詳細は ${details} をご覧ください。`,
    特別条件: "お支払いは、Zemoraがお受けします。代金引換の場合のみ、配送業者にお支払いください。",
  }),
  en: rows({
    Seller: legalName.en,
    "Business Form": "Sole Proprietor (online retail, purchase agency and marketplace operation)",
    Address: operatorAddress("en", "\n"),
    Phone: phone("(Email inquiries preferred / Hours: Weekdays 10:00–18:00 JST)"),
    Email: email,
    "Service Name": "Zemora",
    "Service Details": `Zemora sells Japanese products to customers in Bangladesh.
· Zem Shop: a marketplace of approved sellers
· Zem Proxy: buying from Japanese shops for the customer, and delivery to Bangladesh
· Zem Auction: auctions between sellers and buyers`,
    "Selling Price": `Shown on each product page, quote and checkout, in Bangladeshi Taka.
Zem Proxy: item price + Zemora fee + delivery, all shown in the quote`,
    "Other Required Charges":
      "Delivery charge (shown before you confirm). If Bangladesh customs charges a duty, we tell you before delivery.",
    "Payment Method":
      "bKash, Nagad, bank transfer, Zem Wallet, cash on delivery (some Zem Shop orders), ShurjoPay (where available)",
    "Payment Timing": `When you order (Zem Auction: within ${auction.payDays} days after winning; cash on delivery: when the parcel arrives)`,
    "Service Delivery": `Shipping or buying starts after your payment is confirmed (cash on delivery: after your order is confirmed).
Zem Shop: usually ${delivery.shopDays} days
Zem Proxy: usually ${delivery.japanDays} days`,
    "Cancellation / Refund Policy": `· Before payment: cancel at any time.
· Zem Shop: cancel with a full refund until the seller ships.
· Zem Proxy: cancel with a full refund until the item is bought.
· Zem Auction: bids and wins can't be cancelled.
· Zem Shop and Zem Auction: return within ${returns.askDays} days of delivery when the item is damaged, wrong or not as described.
· Zem Proxy: full refund when the item is lost or damaged in delivery.
Details: ${details}`,
    "Special Conditions":
      "You pay Zemora. Only with cash on delivery do you pay the courier instead.",
  }),
  bn: rows({
    বিক্রেতা: withReading(legalName.en, legalName.bn),
    "ব্যবসার ধরন": "একক মালিকানাধীন ব্যবসা (অনলাইন বিক্রয়, প্রক্সি কেনাকাটা ও মার্কেটপ্লেস পরিচালনা)",
    ঠিকানা: toBengaliDigits(operatorAddress("bn", "\n")),
    "ফোন নম্বর": phone("(ইমেইলে যোগাযোগ পছন্দনীয় / সময়: সোম–শুক্র ১০:০০–১৮:০০ JST)"),
    ইমেইল: email,
    "সেবার নাম": "Zemora (জেমোরা)",
    "সেবার বিবরণ": `Zemora বাংলাদেশের কাস্টমারদের কাছে জাপানি পণ্য বিক্রি করে।
· Zem Shop: যাচাই করা বিক্রেতাদের মার্কেটপ্লেস
· Zem Proxy: জাপানি শপ থেকে আপনার জন্য কেনা ও বাংলাদেশে ডেলিভারি
· Zem Auction: বিক্রেতা ও ক্রেতার মধ্যে নিলাম`,
    মূল্য: `পণ্যের পেজ, কোটেশন ও চেকআউটে বাংলাদেশি টাকায় দাম দেখানো হয়।
Zem Proxy: পণ্যের দাম + Zemora ফি + ডেলিভারি, সবই কোটেশনে দেখানো থাকে`,
    "অতিরিক্ত চার্জ":
      "ডেলিভারি চার্জ (কনফার্ম করার আগেই দেখানো হয়)। বাংলাদেশ কাস্টমস শুল্ক নিলে ডেলিভারির আগেই আপনাকে জানাব।",
    "পেমেন্ট পদ্ধতি":
      "bKash, Nagad, ব্যাংক ট্রান্সফার, Zem Wallet, ক্যাশ অন ডেলিভারি (Zem Shop-এর কিছু অর্ডারে), ShurjoPay (যেখানে চালু আছে)",
    "পেমেন্টের সময়": `অর্ডার করার সময় (Zem Auction: জেতার পর ${toBengaliDigits(auction.payDays)} দিনের মধ্যে; ক্যাশ অন ডেলিভারি: পণ্য হাতে পেলে)`,
    "সেবা প্রদানের সময়": `পেমেন্ট কনফার্ম হওয়ার পর পণ্য পাঠানো বা কেনা শুরু হয় (ক্যাশ অন ডেলিভারি: অর্ডার কনফার্ম হওয়ার পর)।
Zem Shop: সাধারণত ${toBengaliDigits(delivery.shopDays)} দিন
Zem Proxy: সাধারণত ${toBengaliDigits(delivery.japanDays)} দিন`,
    "বাতিল ও ফেরতের নীতি": `· পেমেন্টের আগে: যেকোনো সময় বাতিল করতে পারেন।
· Zem Shop: বিক্রেতা পণ্য পাঠানোর আগে বাতিল করলে পুরো টাকা ফেরত।
· Zem Proxy: পণ্য কেনার আগে বাতিল করলে পুরো টাকা ফেরত।
· Zem Auction: বিড বা জেতা লট বাতিল করা যায় না।
· Zem Shop ও Zem Auction: পণ্য নষ্ট, ভুল বা বিবরণের সাথে না মিললে ডেলিভারির ${toBengaliDigits(returns.askDays)} দিনের মধ্যে রিটার্ন।
· Zem Proxy: ডেলিভারির পথে হারালে বা নষ্ট হলে পুরো টাকা ফেরত।
বিস্তারিত: ${details}`,
    "বিশেষ শর্ত": "পেমেন্ট করবেন Zemora-কে। শুধু ক্যাশ অন ডেলিভারিতে টাকা দেবেন কুরিয়ারকে।",
  }),
};
