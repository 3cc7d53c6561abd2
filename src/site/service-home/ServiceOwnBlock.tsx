/*
 * Chooses the block that a service's home page shows for its own kind: a row of department links
 * for the shop, a prompt to paste a link for the proxy, and two link cards for auctions. The
 * caller passes the kind, and nothing here fetches data or keeps state. Text comes in English and
 * Bengali pairs, and the language hook picks one while rendering. The auction cards get both
 * languages as props and choose inside the card.
 */
import { Gavel, type LucideIcon, Tag } from "lucide-react";
import { Link } from "react-router";
import { departmentPath, departmentTint, SHOP_DEPARTMENTS } from "../../base/departments";
import { useLang } from "../../base/lang";
import { auctionPaths, proxyPaths } from "../../base/paths";
import type { ServiceKind } from "../../base/services";
import type { Bilingual } from "../../lib/sentence";
import { ServiceButtonLink } from "../../widgets/ServiceBand";

/** The part of the home page that is specific to the service. */
export function ServiceOwnBlock({ service }: { service: ServiceKind }) {
  // ServiceKind has three values, and the two early returns leave auction for the code below. A
  // fourth kind would compile and show the auction cards, so give it a branch here.
  if (service === "shop") return <Departments />;
  if (service === "proxy") return <PasteLink />;
  return (
    <div className="grid gap-3 md:grid-cols-2">
      <AuctionWay
        icon={Gavel}
        title={{
          en: "Zem Bid — Yahoo! Auctions & Mercari",
          bn: "Zem Bid — Yahoo! Auctions ও Mercari",
        }}
        body={{
          en: "Send a link, set your top bid, Zemora bids for you.",
          bn: "লিংক পাঠান, ম্যাক্স বিড দিন, Zemora আপনার হয়ে বিড করবে।",
        }}
        to={auctionPaths.japan}
      />
      <AuctionWay
        icon={Tag}
        title={{ en: "Sell a lot on Zem Auction", bn: "Zem Auction-এ লট বিক্রি করুন" }}
        body={{ en: "List it and let buyers bid.", bn: "লট দিন, ক্রেতারা বিড করবেন।" }}
        to={auctionPaths.sell}
      />
    </div>
  );
}

/**
 * The catch-all department is left out by comparing its name with exactly "Other", so renaming it
 * in SHOP_DEPARTMENTS would bring it back into this row. Slugs serve as React keys and must be
 * unique.
 */
function Departments() {
  const { t, named } = useLang();
  return (
    <nav
      aria-label={t("Zem Shop categories", "Zem Shop-এর ক্যাটাগরি")}
      className="-mx-4 flex gap-2 overflow-x-auto px-4 [scrollbar-width:none] md:mx-0 md:flex-wrap md:px-0"
    >
      {SHOP_DEPARTMENTS.filter(({ name }) => name !== "Other").map((department) => (
        <Link
          key={department.slug}
          to={departmentPath(department)}
          className="flex min-h-11 shrink-0 items-center gap-2 whitespace-nowrap rounded-full border bg-white px-4 font-medium text-sm hover:border-ink!"
          style={{ borderColor: departmentTint(department.color, 35) }}
        >
          <department.icon size={18} color={department.color} aria-hidden="true" />
          {named(department.name)}
        </Link>
      ))}
    </nav>
  );
}

/**
 * There is no input here; the button leads to the request page, where the link is given.
 */
function PasteLink() {
  const { t } = useLang();
  return (
    <div className="flex flex-wrap items-center justify-between gap-4 rounded-card border border-proxy-line bg-proxy-tint p-5">
      <p className="font-semibold">
        {t(
          "Seen something on a Japanese site? Paste the link and get the full price in Taka.",
          "জাপানি সাইটে কিছু পছন্দ হয়েছে? লিংক দিন, টাকায় পুরো দাম দেখুন।",
        )}
      </p>
      <ServiceButtonLink service="proxy" to={proxyPaths.request}>
        {t("Paste a link", "লিংক দিন")}
      </ServiceButtonLink>
    </div>
  );
}

type AuctionWayProps = { icon: LucideIcon; title: Bilingual; body: Bilingual; to: string };

/**
 * The icon prop is renamed to Icon because JSX reads a lowercase tag as an HTML element, not as a
 * component.
 */
function AuctionWay({ icon: Icon, title, body, to }: AuctionWayProps) {
  const { say } = useLang();
  return (
    <Link
      to={to}
      className="flex items-center gap-4 rounded-card border border-auction-line bg-auction-tint p-5 hover:border-auction"
    >
      <Icon size={24} aria-hidden="true" className="shrink-0 text-auction-ink" />
      <span>
        <b className="block">{say(title)}</b>
        <span className="block text-muted text-sm">{say(body)}</span>
      </span>
    </Link>
  );
}
