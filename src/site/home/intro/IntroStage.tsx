/*
 * Renders the still parts of the intro: the bag with its separate lid, the name, the tagline and
 * one link for each service. Nothing moves from here; the code hands numbers to the stylesheet as
 * custom properties and marks the parts with class names, which must match on both sides. The bag
 * and the words are hidden from screen readers, since the group's label already says what they
 * show, while the links stay reachable.
 */
import { Gavel, type LucideIcon, ShoppingBag, ShoppingCart } from "lucide-react";
import type { CSSProperties } from "react";
import { Link } from "react-router";
import { SERVICE_HOME_PATHS } from "../../../base/app-links";
import { useLang } from "../../../base/lang";
import type { ServiceKind } from "../../../base/services";
import { SERVICE_BADGES, SERVICE_THEME } from "../../../base/tokens";

/** A service's position at the top of its flight and at the end, relative to the stage. */
type IntroPill = { service: ServiceKind; icon: LucideIcon; bx: number; by: number; fx: number };

/**
 * The coordinates are fractions, with 0.5 as the middle. The outer two mirror each other: 0.18 and
 * 0.82 add up to 1, as do 0.17 and 0.83, so a change on one side needs its counterpart. The order
 * of the entries is also the tab order and gives each link its turn, 0 to 2.
 */
const INTRO_PILLS: IntroPill[] = [
  { service: "proxy", icon: ShoppingCart, bx: 0.18, by: 0.2, fx: 0.17 },
  { service: "shop", icon: ShoppingBag, bx: 0.5, by: 0.1, fx: 0.5 },
  { service: "auction", icon: Gavel, bx: 0.82, by: 0.2, fx: 0.83 },
];

/**
 * The animation: the logo's bag opens and releases the three services. The movement is in
 * motion.css.
 */
export const IntroStage = ({ onChoose }: { onChoose: () => void }) => {
  const { t } = useLang();
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset is for the fields of a form.
    <div
      role="group"
      aria-label={t(
        "Zemora — Zem Proxy, Zem Shop and Zem Auction",
        "Zemora — Zem Proxy, Zem Shop ও Zem Auction",
      )}
      className="zmi-stage flex flex-col items-center pt-[calc(var(--rise)*0.24)]"
    >
      <OpeningBag />
      <p
        aria-hidden="true"
        className="zmi-word relative z-1 mt-3 font-display font-extrabold text-2xl"
      >
        Zemora
      </p>
      <p aria-hidden="true" className="zmi-tag relative z-1 mt-1 text-muted text-sm">
        {t("Shop Japan · Deliver Bangladesh", "জাপান থেকে কিনুন · বাংলাদেশে পান")}
      </p>
      {INTRO_PILLS.map(({ service, icon: Icon, bx, by, fx }, turn) => {
        const { tint, ink, border } = SERVICE_THEME[service];
        // A click both follows the link and calls onChoose, which lets the overlay begin to leave
        // while the page changes beneath it. The style needs the cast because CSSProperties
        // doesn't know custom properties; React writes their numbers without adding px, so the
        // stylesheet can calculate with them.
        return (
          <Link
            key={service}
            to={SERVICE_HOME_PATHS[service]}
            onClick={onChoose}
            className="zmi-pill flex h-11 items-center gap-1.5 whitespace-nowrap rounded-full border px-2.5 font-semibold text-xs sm:px-4 sm:text-sm"
            style={
              {
                background: tint,
                borderColor: border,
                color: ink,
                "--bx": bx,
                "--by": by,
                "--fx": fx,
                "--turn": turn,
              } as CSSProperties
            }
          >
            <Icon size={16} aria-hidden="true" />
            {SERVICE_BADGES[service].label}
          </Link>
        );
      })}
    </div>
  );
};

/** The logo with a separate lid. */
const OpeningBag = () => (
  <svg
    viewBox="8 8 64 64"
    aria-hidden="true"
    className="zmi-mark relative z-1 size-[calc(var(--rise)*0.26)]"
  >
    <filter id="zmi-blur" x="-100%" y="-100%" width="300%" height="300%">
      <feGaussianBlur stdDeviation="5" />
    </filter>
    <circle cx="40" cy="40" r="31.4" stroke="#D1D5DB" strokeWidth="1.2" />
    <circle className="zmi-glow" cx="40" cy="42" r="10" fill="#FFFFFF" filter="url(#zmi-blur)" />
    <g fill="none" stroke="#FFFFFF" strokeWidth="3.6" strokeLinecap="round" strokeLinejoin="round">
      <path d="M24 34 V48.5 A4.5 4.5 0 0 0 28.5 53 H51.5 A4.5 4.5 0 0 0 56 48.5 V34" />
      <g className="zmi-lid">
        <path d="M24 34 V32.5 A4.5 4.5 0 0 1 28.5 28 H51.5 A4.5 4.5 0 0 1 56 32.5 V34" />
        <path d="M31 28 V24 C31 22.8 32 21.8 33.2 21.8 H46.8 C48 21.8 49 22.8 49 24 V28" />
      </g>
    </g>
  </svg>
);
