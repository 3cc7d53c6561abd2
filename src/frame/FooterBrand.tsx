/*
 * Draws the part of the footer about the business: logo, summary, operator, apps and social links.
 * The contact details come from constants, and those that are empty leave out their element
 * instead of showing a dead link. The apps come from a local list whose ids double as anchors on
 * the download page.
 */
import { Camera, MessageCircle, Store } from "lucide-react";
import type { ReactNode } from "react";
import { Link } from "react-router";
import { CONTACT_INFO, OPERATOR_NAME } from "../base/contact-info";
import { Wordmark } from "../base/Logo";
import { useLang } from "../base/lang";
import { sitePaths } from "../base/paths";

/**
 * `id` is both the React key and the fragment of the link, so it has to match an anchor on the
 * download page: "wallet" leads to the download path followed by `#wallet`. `picture` may be left
 * out, as for the seller app, which then gets a drawn icon.
 */
const FOOTER_APPS = [
  {
    id: "customer",
    name: "Zemora",
    en: "Buy from Japan",
    bn: "জাপান থেকে কিনুন",
    picture: "/icon-192.png",
  },
  { id: "seller", name: "Zemora Seller", en: "Sell on Zemora", bn: "Zemora-এ বিক্রি করুন" },
  {
    id: "affiliate",
    name: "Zem Affiliate",
    en: "Share & earn",
    bn: "শেয়ার করে আয়",
    picture: "/apps/affiliate-192.png",
  },
  {
    id: "wallet",
    name: "Zem Wallet",
    en: "Your Zemora money",
    bn: "আপনার Zemora টাকা",
    picture: "/apps/wallet-192.png",
  },
];

/**
 * The pictures have an empty `alt` because the name stands beside them as text; a description
 * would be read twice. The last link goes to the same page without a fragment, so it points at no
 * single app.
 */
function FooterApps() {
  const { t } = useLang();
  return (
    <>
      <h2 className="text-sm">{t("Our apps", "আমাদের অ্যাপ")}</h2>
      <ul aria-label={t("Zemora apps", "Zemora অ্যাপ")} className="mt-3 grid grid-cols-2 gap-2">
        {FOOTER_APPS.map(({ id, name, en, bn, picture }) => (
          <li key={id}>
            <Link
              to={`${sitePaths.download}#${id}`}
              className="flex h-full min-h-11 items-center gap-2 rounded-card border border-white/15 p-2 hover:border-white/50"
            >
              {picture ? (
                <img src={picture} alt="" loading="lazy" className="size-8 rounded-lg" />
              ) : (
                <span className="flex size-8 shrink-0 items-center justify-center rounded-lg bg-accent">
                  <Store size={18} aria-hidden="true" />
                </span>
              )}
              <span className="min-w-0 text-xs">
                <span className="block font-semibold">{name}</span>
                <span className="block text-white/65">{t(en, bn)}</span>
              </span>
            </Link>
          </li>
        ))}
      </ul>
      <Link
        to={sitePaths.download}
        className="inline-flex min-h-11 items-center text-sm text-white/80 hover:text-white hover:underline"
      >
        {t("Download for Android · iPhone →", "Android · iPhone-এ ডাউনলোড করুন →")}
      </Link>
    </>
  );
}

/**
 * `href` may be an empty string, which means that there is no such account to link to.
 */
type SocialLinkProps = { href: string; name: string; children: ReactNode };

/**
 * An empty `href` is returned as it is, and React draws nothing for it. The callers pass icons
 * that are hidden from screen readers, so `aria-label` is the only name that the link has.
 * `noopener` keeps the opened page from reaching this window.
 */
const SocialLink = ({ href, name, children }: SocialLinkProps) =>
  href && (
    <a
      href={href}
      target="_blank"
      rel="noopener noreferrer"
      aria-label={name}
      className="flex size-11 items-center justify-center rounded-full border border-white/25 hover:border-white hover:bg-white/10"
    >
      {children}
    </a>
  );

/** The business, its address and its apps. */
export function FooterBrand() {
  // From the `sm` width there are two columns, and the apps span two rows of the second. That
  // leaves the place under the summary free for the social links, although they come last in the
  // markup. At `xl` this becomes one column again, and the outer block itself spans two rows of
  // the grid around it.
  const { t } = useLang();
  return (
    <div className="grid grid-cols-1 content-start gap-x-8 gap-y-6 sm:grid-cols-2 xl:row-span-2 xl:grid-cols-1">
      <div>
        <Link
          to="/"
          aria-label={t("Zemora home", "Zemora হোম")}
          className="inline-flex h-11 items-center rounded-card bg-white px-3"
        >
          {/* Cuts off the empty space at the right of the drawing. */}
          <span className="w-23 overflow-hidden">
            <Wordmark className="h-8 max-w-none" />
          </span>
        </Link>
        <p className="mt-4 max-w-sm text-sm text-white/80">
          {t(
            "Japan to Bangladesh, made simple. Buy from any Japanese shop or auction, or shop ready stock already in Bangladesh — paid in Taka.",
            "জাপান থেকে বাংলাদেশ, সহজভাবে। যেকোনো জাপানি শপ বা নিলাম থেকে কিনুন, অথবা বাংলাদেশে থাকা রেডি স্টক নিন — দাম দিন টাকায়।",
          )}
        </p>
        {OPERATOR_NAME && (
          <p className="mt-2 text-sm text-white/65">
            {t(`Run by ${OPERATOR_NAME}, Japan`, `পরিচালনায় ${OPERATOR_NAME}, জাপান`)}
          </p>
        )}
      </div>
      <div className="sm:row-span-2 xl:row-span-1">
        <FooterApps />
      </div>
      <div className="flex gap-2">
        <SocialLink href={CONTACT_INFO.facebook} name={t("Zemora on Facebook", "ফেসবুকে Zemora")}>
          <span aria-hidden="true" className="font-bold font-display text-lg">
            f
          </span>
        </SocialLink>
        <SocialLink
          href={CONTACT_INFO.instagram}
          name={t("Zemora on Instagram", "ইনস্টাগ্রামে Zemora")}
        >
          <Camera size={20} aria-hidden="true" />
        </SocialLink>
        <SocialLink
          href={CONTACT_INFO.jpWhatsAppHref}
          name={t("WhatsApp Zemora", "WhatsApp-এ মেসেজ করুন")}
        >
          <MessageCircle size={20} aria-hidden="true" />
        </SocialLink>
      </div>
    </div>
  );
}
