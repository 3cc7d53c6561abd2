/*
 * Lists what may be sent from Japan to Bangladesh in three groups, from forbidden through
 * restricted to allowed, with each text in English and Bengali. It is plain data without logic.
 * The one figure read from elsewhere is the jewelry value above which a declaration is needed; its
 * Bengali text passes through toBengaliDigits, so both languages follow the same setting. Other
 * limits, such as the 100 ml for liquids, are typed separately into both texts and must be changed
 * together.
 */
import { toBengaliDigits } from "../../lib/numbers";
import type { Bilingual } from "../../lib/sentence";
import { FIGURES } from "../pages/figures";

/**
 * One group with its heading and its items. The order of the groups and of their items is simply
 * the order in the array.
 */
type ProhibitedGroup = {
  title: Bilingual;
  icon: string;
  /**
   * A complete class name for the heading's colour. Tailwind finds classes by scanning the source
   * text, so a name put together from pieces would get no style.
   */
  titleCls: string;
  /**
   * Icons are not unique across the groups: the pill stands for illegal drugs in the first and for
   * prescription medicine in the second. Use the name to tell items apart.
   */
  items: { icon: string; name: Bilingual }[];
};

/** The items that may and may not be sent from Japan to Bangladesh. */
export const PROHIBITED_GROUPS: ProhibitedGroup[] = [
  {
    title: { en: "Strictly Prohibited", bn: "একেবারে নিষিদ্ধ" },
    icon: "🚫",
    titleCls: "text-page-rose",
    items: [
      { icon: "💊", name: { en: "Illegal drugs & narcotics", bn: "অবৈধ মাদক" } },
      { icon: "🔫", name: { en: "Weapons, firearms, ammunition", bn: "অস্ত্র, আগ্নেয়াস্ত্র, গুলি" } },
      { icon: "💣", name: { en: "Explosives & flammable materials", bn: "বিস্ফোরক ও দাহ্য জিনিস" } },
      { icon: "☠️", name: { en: "Toxic or hazardous chemicals", bn: "বিষাক্ত বা বিপজ্জনক রাসায়নিক" } },
      { icon: "🪙", name: { en: "Counterfeit goods or currency", bn: "নকল পণ্য বা জাল টাকা" } },
      { icon: "🔞", name: { en: "Obscene or illegal content", bn: "অশ্লীল বা বেআইনি জিনিস" } },
      { icon: "🐾", name: { en: "Endangered animal products", bn: "বিপন্ন প্রাণীর জিনিস" } },
    ],
  },
  {
    title: { en: "Restricted (Need Declaration)", bn: "শর্ত আছে (কাস্টমসে জানাতে হয়)" },
    icon: "⚠️",
    titleCls: "text-page-indigo",
    items: [
      {
        icon: "💊",
        name: {
          en: "Prescription medicine (need prescription copy)",
          bn: "প্রেসক্রিপশনের ওষুধ (প্রেসক্রিপশনের কপি লাগবে)",
        },
      },
      { icon: "🍶", name: { en: "Alcohol (limited quantity)", bn: "অ্যালকোহল (অল্প পরিমাণে)" } },
      {
        icon: "🚬",
        name: { en: "Tobacco products (personal use only)", bn: "তামাক (শুধু নিজের জন্য)" },
      },
      {
        icon: "🔋",
        name: {
          en: "Lithium batteries (must be in device)",
          bn: "লিথিয়াম ব্যাটারি (যন্ত্রের ভিতরে থাকতে হবে)",
        },
      },
      {
        icon: "🧴",
        name: {
          en: "Liquids over 100ml (check-in only)",
          bn: "১০০ মিলির বেশি তরল (শুধু চেক-ইন লাগেজে)",
        },
      },
      { icon: "🌿", name: { en: "Plants, seeds, soil", bn: "গাছ, বীজ, মাটি" } },
      { icon: "🥩", name: { en: "Fresh food, meat, dairy", bn: "তাজা খাবার, মাংস, দুধের জিনিস" } },
    ],
  },
  {
    title: { en: "Allowed ✓", bn: "আনা যায় ✓" },
    icon: "✅",
    titleCls: "text-page-emerald",
    items: [
      {
        icon: "📱",
        name: {
          en: "Electronics (phones, laptops, cameras)",
          bn: "ইলেকট্রনিকস (ফোন, ল্যাপটপ, ক্যামেরা)",
        },
      },
      { icon: "👕", name: { en: "Clothing & shoes", bn: "জামাকাপড় ও জুতা" } },
      {
        icon: "💄",
        name: { en: "Cosmetics & skincare (sealed)", bn: "কসমেটিকস ও স্কিনকেয়ার (সিল করা)" },
      },
      { icon: "🍫", name: { en: "Packaged snacks & chocolate", bn: "প্যাকেটের স্ন্যাকস ও চকলেট" } },
      { icon: "📄", name: { en: "Documents & books", bn: "কাগজপত্র ও বই" } },
      {
        icon: "💍",
        name: {
          en: `Jewelry (declare if over ${FIGURES.customs.declaredJewelry})`,
          bn: `গয়না (${toBengaliDigits(FIGURES.customs.declaredJewelry)}-এর বেশি হলে জানাতে হয়)`,
        },
      },
      { icon: "🎮", name: { en: "Gaming consoles & accessories", bn: "গেমিং কনসোল ও অ্যাক্সেসরিজ" } },
      { icon: "⌚", name: { en: "Watches & accessories", bn: "ঘড়ি ও অ্যাক্সেসরিজ" } },
    ],
  },
];
