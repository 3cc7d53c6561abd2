/*
 * Presents three ways to create affiliate links as cards: the bar on product pages, the Chrome
 * extension and the phone app. The cards come from a constant list, and the component only picks
 * the language and the layout. Each card ends in a link to the page where the member can start
 * with that tool.
 */
import { ArrowRight, Link2, type LucideIcon, Puzzle, Smartphone } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../base/lang";
import { affiliatePaths, shopPaths, sitePaths } from "../base/paths";
import type { Sentence } from "../lib/sentence";

/**
 * `Icon` has a capital letter because JSX treats lower-case names as HTML tags. `to` is the link's
 * target and also the card's React key, so two tools can't share one address.
 */
type Tool = { Icon: LucideIcon; title: Sentence; text: Sentence; action: Sentence; to: string };

/**
 * The cards appear in this order. The list is created once, outside the component, where no
 * language is known yet; that is why each text carries both languages and `say` chooses while
 * rendering. The app's address ends in a fragment, so it points to a part of the download page
 * rather than its top.
 */
const AFFILIATE_TOOLS: Tool[] = [
  {
    Icon: Link2,
    title: { en: "SiteStripe on every product", bn: "প্রতিটি পণ্যে SiteStripe" },
    text: {
      en: "Signed in as an affiliate, every product page shows the dark Zem Affiliate bar: your %, what one sale pays, short link, full link, text and image for a blog, QR code, Facebook and WhatsApp.",
      bn: "সাইন ইন থাকলে প্রতিটি পণ্যের পেজে কালো Zem Affiliate বার দেখবেন: আপনার %, প্রতি বিক্রিতে আয়, ছোট ও পুরো লিংক, ব্লগের জন্য লেখা ও ছবি, QR কোড, Facebook ও WhatsApp।",
    },
    action: { en: "Browse products", bn: "পণ্য দেখুন" },
    to: shopPaths.home,
  },
  {
    Icon: Puzzle,
    title: { en: "Chrome extension", bn: "Chrome এক্সটেনশন" },
    text: {
      en: "On a computer, open any Zemora product or an item on Amazon Japan, Mercari, Rakuten or Yahoo!, click Zem Affiliate in the toolbar and copy your link.",
      bn: "কম্পিউটারে Zemora-র যেকোনো পণ্য, অথবা Amazon Japan, Mercari, Rakuten বা Yahoo!-র পণ্য খুলুন। উপরের টুলবারে Zem Affiliate চেপে আপনার লিংক কপি করুন।",
    },
    action: { en: "Get the extension", bn: "এক্সটেনশন নিন" },
    to: affiliatePaths.affiliateExtension,
  },
  {
    Icon: Smartphone,
    title: { en: "Zem Affiliate app", bn: "Zem Affiliate অ্যাপ" },
    text: {
      en: "On your phone, in the Mercari or Amazon app tap Share, then Zem Affiliate: it makes a short link with its QR code and a WhatsApp button.",
      bn: "ফোনে Mercari বা Amazon অ্যাপে Share চেপে Zem Affiliate বেছে নিন। ছোট লিংক, QR কোড আর WhatsApp বাটন তৈরি হয়ে যাবে।",
    },
    action: { en: "Get the app", bn: "অ্যাপ নিন" },
    to: `${sitePaths.download}#affiliate`,
  },
];

/** Introduces the tools to create affiliate links; `compact` leaves out the introduction. */
export function AffiliateToolsShowcase({ compact = false }: { compact?: boolean }) {
  // The "tools" id sits on the outer element, so a link to that fragment works with and without
  // the introduction. The scroll margin leaves room above it after such a jump, more on wide
  // screens. In compact mode the list also loses its top margin, which only separates it from the
  // introduction. In a card the text grows to fill the spare height, which keeps the links of a
  // row level when the texts differ in length. The icons are hidden from screen readers because
  // the words beside them already say the same.
  const { t, say } = useLang();
  return (
    <div id="tools" className="scroll-mt-4 md:scroll-mt-44">
      {!compact && (
        <>
          <h2 className="text-lg md:text-xl">
            {t("Your link, wherever you find the product", "পণ্য যেখানেই পান, লিংক আপনার")}
          </h2>
          <p className="mt-2 text-muted">
            {t(
              "On Zemora itself, in your browser on a computer, and in the apps on your phone.",
              "Zemora সাইটে, কম্পিউটারের ব্রাউজারে আর ফোনের অ্যাপে।",
            )}
          </p>
        </>
      )}
      <ul className={`grid gap-4 lg:grid-cols-3 ${compact ? "" : "mt-5"}`}>
        {AFFILIATE_TOOLS.map(({ Icon, title, text, action, to }) => (
          <li key={to} className="flex flex-col rounded-card border border-line bg-white p-4">
            <div className="flex items-center gap-3">
              <span className="flex size-10 shrink-0 items-center justify-center rounded-card bg-accent text-white">
                <Icon size={20} aria-hidden="true" />
              </span>
              <h3 className="text-base">{say(title)}</h3>
            </div>
            <p className="mt-3 grow text-muted text-sm">{say(text)}</p>
            <Link
              to={to}
              className="mt-2 inline-flex min-h-11 items-center gap-1.5 font-semibold text-sm underline hover:no-underline"
            >
              {say(action)}
              <ArrowRight size={16} aria-hidden="true" />
            </Link>
          </li>
        ))}
      </ul>
    </div>
  );
}
