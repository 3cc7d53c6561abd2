/*
 * Draws the head of a store's page, both for visitors and for an owner who may change the
 * pictures. StoreHeader tidies the name and derives the initials once, then hands them to Cover
 * and Logo, which each show a picture if there is one and the initials on gold if not. It keeps no
 * state: uploads, their progress and the edit handlers all belong to the caller.
 */
import { BadgeCheck, Camera, Check, MapPin } from "lucide-react";
import type { ReactNode } from "react";
import { useLang } from "../base/lang";
import { wordsOf } from "../lib/words";

type StoreStat = { value: string; label: string };

/**
 * Only the name is required, and it may be blank; everything else has a default or is left out of
 * the page when missing.
 */
type StoreHeaderProps = {
  name: string;
  tagline?: string;
  logoUrl?: string;
  bannerUrl?: string;
  location?: string;
  /**
   * Each text is also its React key, so the same highlight must not appear twice.
   */
  highlights?: readonly string[];
  /** True after Zemora has reviewed the store. */
  verified?: boolean;
  /**
   * Value and label joined together form the key, so that combination has to be unique.
   */
  stats?: readonly StoreStat[];
  /** Buttons next to the name. */
  actions?: ReactNode;
  /**
   * Passing a handler is what makes the edit button appear; without one the header is read-only.
   * Undefined is allowed explicitly, so a caller can write a condition in place.
   */
  onEditCover?: (() => void) | undefined;
  onEditLogo?: (() => void) | undefined;
  /** The pictures that are being uploaded. */
  busy?: { cover: boolean; logo: boolean };
  /** The element for the name. A preview uses "p", because its page has its own heading. */
  heading?: "h1" | "p";
};

/** Two initials, such as "TB" for "Tokyo beauty house". */
const storeInitials = (name: string): string =>
  wordsOf(name)
    .slice(0, 2)
    .map((word) => [...word][0]?.toUpperCase())
    .join("");

/** The header of a store's page: pictures, name and actions. */
export function StoreHeader({
  name,
  tagline = "",
  logoUrl,
  bannerUrl,
  location = "",
  highlights = [],
  verified = false,
  stats = [],
  actions,
  onEditCover,
  onEditLogo,
  busy = { cover: false, logo: false },
  heading: Heading = "h1",
}: StoreHeaderProps) {
  const { t, named } = useLang();
  // A name of nothing but spaces counts as missing. Trimming leaves spaces between words alone,
  // which the browser collapses when it shows them.
  const shownName = name.trim() || t("Your store name", "আপনার স্টোরের নাম");
  // Made from the shown name, so even a nameless store gets letters: "Your store name" gives "YS".
  // A single word gives a single initial. Each is the first code point, not the first visible
  // character, so "হানা" gives "হ" without its vowel sign.
  const initials = storeInitials(shownName);
  // Blank becomes an empty string, which hides the pin. If there are no stats either, the whole
  // line is empty and `empty:hidden` takes it away along with its margin.
  const place = location.trim();
  // The logo is pulled up by half its height, 12 of 24 units on small screens and 15 of 30 on
  // wider ones, so it straddles the lower edge of the cover; change both numbers together. On the
  // cover button, an upload in progress decides the label first, and only then whether a picture
  // exists. The logo button has no visible text, so its label is given to screen readers.
  return (
    <div className="grid grid-cols-1 gap-3">
      <div>
        <div className="relative">
          <Cover bannerUrl={bannerUrl} initials={initials} />
          {onEditCover && (
            <button
              type="button"
              disabled={busy.cover}
              onClick={onEditCover}
              className="absolute top-3 right-3 inline-flex min-h-11 items-center gap-2 rounded-full bg-white px-4 font-semibold text-sm shadow-md hover:bg-alt disabled:text-muted"
            >
              <Camera size={18} aria-hidden="true" />
              {busy.cover
                ? t("Uploading…", "আপলোড হচ্ছে…")
                : bannerUrl
                  ? t("Change cover", "কভার বদলান")
                  : t("Add cover photo", "কভার ছবি দিন")}
            </button>
          )}
        </div>
        <div className="never-covered grid grid-cols-[auto_minmax(0,1fr)] gap-x-4 px-4 sm:gap-x-6 sm:px-6">
          <div className="relative -mt-12 size-24 sm:row-span-2 sm:-mt-15 sm:size-30">
            <Logo logoUrl={logoUrl} name={shownName} initials={initials} />
            {onEditLogo && (
              <button
                type="button"
                aria-label={t("Change profile picture", "প্রোফাইল ছবি বদলান")}
                disabled={busy.logo}
                onClick={onEditLogo}
                className="absolute -right-3 -bottom-3 flex size-11 items-center justify-center rounded-full border border-line bg-white shadow-md hover:bg-alt disabled:text-muted"
              >
                <Camera size={18} aria-hidden="true" />
              </button>
            )}
          </div>
          <div className="flex flex-wrap items-center gap-x-3 gap-y-1 pt-3">
            <Heading className="font-bold font-display text-lg sm:text-xl">{shownName}</Heading>
            {verified && (
              <span className="inline-flex items-center gap-1 rounded-full bg-success-tint px-2.5 py-1 font-semibold text-success text-xs">
                <BadgeCheck size={14} aria-hidden="true" />
                {t("Zemora verified", "Zemora যাচাই করেছে")}
              </span>
            )}
          </div>
          <div className="flex flex-wrap items-start gap-x-8 gap-y-3 max-sm:col-span-2 max-sm:mt-3">
            <div className="min-w-0 flex-1 basis-72">
              {tagline.trim() && <p className="text-pretty">{tagline.trim()}</p>}
              <p className="mt-1 flex flex-wrap gap-x-4 gap-y-1 text-muted text-sm empty:hidden">
                {place && (
                  <span className="inline-flex items-center gap-1">
                    <MapPin size={16} aria-hidden="true" className="shrink-0" />
                    {place}
                  </span>
                )}
                {stats.map(({ value, label }) => (
                  <span key={value + label}>
                    <b className="text-ink">{value}</b> {label}
                  </span>
                ))}
              </p>
            </div>
            {actions}
          </div>
        </div>
      </div>
      {highlights.length > 0 && (
        <ul className="flex gap-2 overflow-x-auto px-4 [scrollbar-width:none] sm:flex-wrap sm:px-6">
          {highlights.map((highlight) => (
            <li
              key={highlight}
              className="inline-flex max-w-full shrink-0 items-center gap-1.5 rounded-full border border-line px-3 py-1 font-medium text-sm"
            >
              <Check size={16} aria-hidden="true" className="shrink-0 text-success" />
              {named(highlight)}
            </li>
          ))}
        </ul>
      )}
    </div>
  );
}

/**
 * Shared by the cover and the logo, so that a store without pictures has one look.
 */
const GOLD = "bg-linear-to-br from-[#FFE08A] to-[#E5A100]";

type CoverProps = { bannerUrl: string | undefined; initials: string };

/**
 * The picture has an empty alt text because it is decoration; the store's name follows as text.
 */
function Cover({ bannerUrl, initials }: CoverProps) {
  const size = "h-37.5 w-full sm:h-55 sm:rounded-card md:h-65";
  if (bannerUrl) {
    return <img src={bannerUrl} alt="" className={`bg-image-surface object-cover ${size}`} />;
  }
  // Hidden from screen readers, since the large letters only repeat the name. They are placed
  // partly outside the box on purpose, and `overflow-hidden` cuts them off at its edge.
  return (
    <div aria-hidden="true" className={`relative overflow-hidden ${GOLD} ${size}`}>
      <div className="absolute inset-0 bg-[radial-gradient(rgb(255_255_255/45%)_1px,transparent_1px)] bg-size-[14px_14px]" />
      <span className="absolute -right-2 -bottom-8 font-extrabold font-display text-[10rem] text-white/30 leading-none sm:text-[16rem]">
        {initials}
      </span>
    </div>
  );
}

/**
 * The name is the shown one, already trimmed or replaced by the placeholder, so the alt text is
 * not left without a name.
 */
type LogoProps = { logoUrl: string | undefined; name: string; initials: string };

function Logo({ logoUrl, name, initials }: LogoProps) {
  const { t } = useLang();
  // Fills the box that StoreHeader sizes, so the picture and the initials take up the same circle.
  // The white ring sets it off from the cover behind it.
  const look = "size-full rounded-full ring-4 ring-white";
  if (logoUrl) {
    return (
      <img
        src={logoUrl}
        alt={t(`${name} logo`, `${name}-এর লোগো`)}
        className={`bg-white object-cover ${look}`}
      />
    );
  }
  // The heading next to it already says the name, so these letters are kept from screen readers,
  // unlike a real logo, which gets an alt text.
  return (
    <span
      aria-hidden="true"
      className={`flex items-center justify-center font-bold font-display text-xl ${GOLD} ${look}`}
    >
      {initials}
    </span>
  );
}
