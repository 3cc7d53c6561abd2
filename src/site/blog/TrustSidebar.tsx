import { Camera, MessageCircle, ShieldCheck, Star, Truck } from "lucide-react";
import { Link } from "react-router";
import { CONTACT_INFO } from "../../base/contact-info";
import { sitePaths } from "../../base/paths";
import { buttonClass } from "../../widgets/button-class";

const REASONS = [
  {
    Icon: Camera,
    text: "Japan orders are checked, weighed and photographed at the Zemora Japan office.",
  },
  {
    Icon: ShieldCheck,
    text: "You see the full price in Taka before you pay. You always pay Zemora, never the seller.",
  },
  { Icon: Truck, text: "Every order has a tracking page and email updates at each step." },
];

const { email, bdPhone, bdPhoneHref, jpWhatsApp, jpWhatsAppHref } = CONTACT_INFO;

const CONTACT_LINK =
  "flex min-h-9 items-center gap-2 text-sm wrap-anywhere underline hover:no-underline pointer-coarse:min-h-11";

/** Beside articles and delivery stories. */
export const TrustSidebar = () => (
  <section aria-labelledby="trust-h" className="rounded-card border border-line p-5">
    <h2 id="trust-h" className="text-base">
      Why customers trust Zemora
    </h2>
    <ul className="mt-4 grid gap-4">
      {REASONS.map(({ Icon, text }) => (
        <li key={text} className="flex gap-3 text-sm">
          <Icon size={20} aria-hidden="true" className="shrink-0 text-proxy" />
          {text}
        </li>
      ))}
    </ul>
    <Link to={sitePaths.reviews} className={`mt-5 w-full ${buttonClass("plain")}`}>
      <Star size={18} aria-hidden="true" />
      Read customer reviews
    </Link>
    <div className="mt-5 border-line border-t pt-4">
      <p className="mb-1 font-semibold text-sm">Questions? Talk to us</p>
      {jpWhatsApp && (
        <a href={jpWhatsAppHref} target="_blank" rel="noreferrer" className={CONTACT_LINK}>
          <MessageCircle size={16} aria-hidden="true" className="shrink-0" />
          WhatsApp {jpWhatsApp}
        </a>
      )}
      {bdPhone && (
        <a href={bdPhoneHref} className={CONTACT_LINK}>
          Bangladesh {bdPhone}
        </a>
      )}
      {email && (
        <a href={`mailto:${email}`} className={CONTACT_LINK}>
          {email}
        </a>
      )}
    </div>
  </section>
);
