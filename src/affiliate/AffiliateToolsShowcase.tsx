import { ArrowRight, Link2, type LucideIcon, Puzzle, Smartphone } from "lucide-react";
import { Link } from "react-router";
import { affiliatePaths, shopPaths, sitePaths } from "../base/paths";

type Tool = { Icon: LucideIcon; title: string; text: string; action: string; to: string };

const AFFILIATE_TOOLS: Tool[] = [
  {
    Icon: Link2,
    title: "SiteStripe on every product",
    text: "Signed in as an affiliate, every product page shows the dark Zem Affiliate bar: your %, what one sale pays, short link, full link, text and image for a blog, QR code, Facebook and WhatsApp.",
    action: "Browse products",
    to: shopPaths.home,
  },
  {
    Icon: Puzzle,
    title: "Chrome extension",
    text: "On a computer, open any Zemora product or an item on Amazon Japan, Mercari, Rakuten or Yahoo!, click Zem Affiliate in the toolbar and copy your link.",
    action: "Get the extension",
    to: affiliatePaths.affiliateExtension,
  },
  {
    Icon: Smartphone,
    title: "Zem Affiliate app",
    text: "On your phone, in the Mercari or Amazon app tap Share, then Zem Affiliate: it makes a short link with its QR code and a WhatsApp button.",
    action: "Get the app",
    to: `${sitePaths.download}#affiliate`,
  },
];

/** The ways in which an affiliate gets a link; `compact` leaves out what introduces them. */
export const AffiliateToolsShowcase = ({ compact = false }: { compact?: boolean }) => (
  <div id="tools" className="scroll-mt-4 md:scroll-mt-44">
    {!compact && (
      <>
        <h2 className="text-lg md:text-xl">Your link, wherever you find the product</h2>
        <p className="mt-2 text-muted">
          On Zemora itself, in your browser on a computer, and in the apps on your phone.
        </p>
      </>
    )}
    <ul className={`grid gap-4 lg:grid-cols-3 ${compact ? "" : "mt-5"}`}>
      {AFFILIATE_TOOLS.map(({ Icon, title, text, action, to }) => (
        <li key={title} className="flex flex-col rounded-card border border-line bg-white p-4">
          <div className="flex items-center gap-3">
            <span className="flex size-10 shrink-0 items-center justify-center rounded-card bg-accent text-white">
              <Icon size={20} aria-hidden="true" />
            </span>
            <h3 className="text-base">{title}</h3>
          </div>
          <p className="mt-3 grow text-muted text-sm">{text}</p>
          <Link
            to={to}
            className="mt-2 inline-flex min-h-11 items-center gap-1.5 font-semibold text-sm underline hover:no-underline"
          >
            {action}
            <ArrowRight size={16} aria-hidden="true" />
          </Link>
        </li>
      ))}
    </ul>
  </div>
);
