/*
 * Draws the footer's tracking form and the ways to reach the shop. Contact details come from
 * CONTACT_INFO as pairs of a visible text and an address for the link, and ContactLink leaves out
 * an entry whose address is empty. The form keeps no state: its submit handler comes from
 * `useTrackOrder`.
 */
import { Mail } from "lucide-react";
import type { ReactNode } from "react";
import { Link } from "react-router";
import { CONTACT_INFO } from "../base/contact-info";
import { useLang } from "../base/lang";
import { sitePaths } from "../base/paths";
import { useTrackOrder } from "./use-track-order";

/** Draws a flag as a disc on a background, for both countries. */
const Flag = ({ ground, disc, left }: { ground: string; disc: string; left: number }) => (
  <svg viewBox="0 0 20 12" aria-hidden="true" className="h-3 w-5 shrink-0 rounded-[2px]">
    <rect width="20" height="12" fill={ground} />
    <circle cx={left} cy="6" r="3.8" fill={disc} />
  </svg>
);

/**
 * What a contact link needs: where it leads, and what is seen and heard.
 */
type ContactLinkProps = {
  /**
   * Decides whether the entry is shown at all; an empty string hides it.
   */
  href: string;
  icon: ReactNode;
  /** Read by screen readers before the address. */
  name: string;
  /**
   * For web addresses. Mail and phone links are opened by other apps, so they do without it.
   */
  newTab?: boolean;
  /**
   * The address as people read it, for example a phone number with its spaces.
   */
  children: string;
};

/**
 * The check covers the whole list item, so that a missing address leaves no empty row. The two
 * attributes for a new tab are spread in together; when `newTab` is undefined, the spread adds
 * nothing.
 */
const ContactLink = ({ href, icon, name, newTab, children }: ContactLinkProps) =>
  href && (
    <li>
      <a
        href={href}
        {...(newTab && { target: "_blank", rel: "noopener noreferrer" })}
        className="inline-flex min-h-11 items-center gap-3 text-sm hover:underline sm:min-h-9 pointer-coarse:min-h-11"
      >
        {icon}
        <span className="sr-only">{name}</span>
        {children}
      </a>
    </li>
  );

/** Order tracking and contact details. */
export function FooterContact() {
  const { t } = useLang();
  // The e-mail address has no ready-made link, so the `mailto:` is added below, behind a check.
  // Without that check an empty address would become "mailto:", which isn't empty, and ContactLink
  // would show it. The flags differ in the place of the disc: 9 of 20 is a little left of the
  // middle, 10 is the middle.
  const { email, bdPhone, bdPhoneHref, jpWhatsApp, jpWhatsAppHref } = CONTACT_INFO;
  return (
    <div className="grid grid-cols-1 content-start gap-x-8 gap-y-4 sm:grid-cols-2 xl:grid-cols-1">
      <div>
        <h2 className="mb-3 text-sm">{t("Track an order", "অর্ডার ট্র্যাক করুন")}</h2>
        <TrackOrderForm />
      </div>
      <div>
        <ul>
          <ContactLink
            href={email && `mailto:${email}`}
            name={t("E-mail", "ইমেইল")}
            icon={<Mail size={20} aria-hidden="true" className="text-white/65" />}
          >
            {email}
          </ContactLink>
          <ContactLink
            href={bdPhoneHref}
            name={t("Phone, Bangladesh", "ফোন, বাংলাদেশ")}
            icon={<Flag ground="#006A4E" disc="#F42A41" left={9} />}
          >
            {bdPhone}
          </ContactLink>
          <ContactLink
            href={jpWhatsAppHref}
            newTab
            name={t("WhatsApp, Japan", "WhatsApp, জাপান")}
            icon={<Flag ground="#FFFFFF" disc="#BC002D" left={10} />}
          >
            {jpWhatsApp}
          </ContactLink>
        </ul>
        <Link
          to={sitePaths.help}
          className="inline-flex min-h-11 items-center text-sm text-white/80 hover:text-white hover:underline"
        >
          {t("Help Center & support tickets →", "হেল্প সেন্টার ও সাপোর্ট টিকিট →")}
        </Link>
      </div>
    </div>
  );
}

/** Opens the public tracking page. */
function TrackOrderForm() {
  // `useTrackOrder` is a hook, so it is called during each render, and what it returns handles the
  // submit. The input is uncontrolled: its text lives in the form under the name `order`, which
  // has to stay in step with the handler. Being a real form, it is also sent by Enter.
  const { t } = useLang();
  return (
    <form onSubmit={useTrackOrder()}>
      <div className="flex gap-2">
        <input
          name="order"
          autoComplete="off"
          aria-label={t("Phone number or order number", "ফোন নম্বর বা অর্ডার নম্বর")}
          placeholder={t("Phone or order no.", "ফোন বা অর্ডার নম্বর")}
          className="h-11 min-w-0 flex-1 rounded-card border border-white/25 bg-white/10 px-3 placeholder:text-white/60 hover:border-white/50"
        />
        <button
          type="submit"
          className="h-11 rounded-card bg-white px-4 font-semibold text-ink text-sm hover:bg-white/85"
        >
          {t("Track", "ট্র্যাক করুন")}
        </button>
      </div>
      <p className="mt-2 text-white/60 text-xs">
        {t("For example 01700000000 or #AB12CD34.", "যেমন 01700000000 বা #AB12CD34।")}
      </p>
    </form>
  );
}
