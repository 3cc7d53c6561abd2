import type { ReactNode } from "react";
import { Link } from "react-router";
import { useLang } from "../../../base/lang";
import { TiltCard } from "./TiltCard";

type GoodsCardProps = {
  /** The link of the picture and the title. */
  to: string;
  title: string;
  image: string | undefined;
  badges: ReactNode;
  /** A short line above the title. */
  facts?: ReactNode;
  /** The price and its details. */
  children: ReactNode;
  /** True when some prices in the row need several lines. */
  hasLongPrice?: boolean;
  actions: ReactNode;
};

/** The layout shared by all product cards, so that the cards of a row line up. */
export function GoodsCard({
  to,
  title,
  image,
  badges,
  facts,
  children,
  hasLongPrice = false,
  actions,
}: GoodsCardProps) {
  const { t } = useLang();
  return (
    <TiltCard>
      <Link
        to={to}
        tabIndex={-1}
        aria-hidden="true"
        className="zm-tilt-pop flex aspect-square items-center justify-center overflow-hidden rounded-t-[9px] bg-image-surface"
      >
        {image ? (
          <img
            src={image}
            alt=""
            loading="lazy"
            decoding="async"
            className="size-full object-contain"
          />
        ) : (
          <span className="text-muted text-sm">{t("No photo", "ছবি নেই")}</span>
        )}
      </Link>
      <div className="flex flex-1 flex-col gap-1.5 p-2.5 sm:p-3">
        <div className="zm-tilt-lift flex min-h-5 items-center gap-1 overflow-hidden">{badges}</div>
        {/* Has the same height in every card, so that nothing moves when a product replaces an example. */}
        <div
          className={`zm-tilt-lift flex flex-col gap-1.5 ${hasLongPrice ? "min-h-37 md:min-h-33" : "min-h-32 md:min-h-28"}`}
        >
          {facts && (
            <p className="flex justify-between gap-2 whitespace-nowrap text-muted text-xs">
              {facts}
            </p>
          )}
          <h3 className="line-clamp-2 h-10 font-body font-medium text-sm">
            <Link to={to} className="hover:underline">
              {title}
            </Link>
          </h3>
          {children}
        </div>
        {/* The buttons have less padding on phones, where cards are narrow. */}
        <div className="zm-tilt-lift mt-auto grid gap-2 pt-1 [&_:is(a,button)]:px-2">{actions}</div>
      </div>
    </TiltCard>
  );
}
