/*
 * Shows one department's highlighted item as a card: badges, title and caller's content, a
 * picture, and two links. The department supplies the tint behind the card, the solid colour of
 * badge, rank and main button, and the icon that stands in for a missing picture. The component
 * keeps no state; its texts follow the language from useLang. The second link jumps to the element
 * with the id category-products, so the page around it has to provide one.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import { departmentTint, type ShopDepartment } from "../../base/departments";
import { useLang } from "../../base/lang";
import { buttonClass } from "../../widgets/button-class";

type SpotlightSlideProps = {
  department: ShopDepartment;
  badge: string;
  /** A second badge with less emphasis. */
  note?: string | false;
  title: string;
  /** In the department's colour by default. */
  action: { text: string; to: string; color?: "proxy" };
  /**
   * Without it the department's icon fills the same white square, so the layout stays the same,
   * and alt isn't used.
   */
  image?: string;
  alt?: string;
  /** Loads the picture with priority. */
  isFirst: boolean;
  /**
   * Drawn over the picture's corner with a number sign: 3 shows as "#3".
   */
  rank?: number;
  children: ReactNode;
};

export function SpotlightSlide({
  department,
  badge,
  note,
  title,
  action,
  image,
  alt = "",
  isFirst,
  rank,
  children,
}: SpotlightSlideProps) {
  const { name, color, icon: Icon } = department;
  const { t, named } = useLang();
  // An inline style wins over the button's classes, so it must stay undefined when the action
  // names its own colour. Otherwise a "proxy" button would still be painted in the department's
  // colour.
  const own = action.color ? undefined : { background: color, color: "white" };
  // On narrow screens the badges and the buttons span both columns, with text and picture side by
  // side between them. From md on, the picture moves to the second column across all three rows.
  return (
    <div
      className="grid grid-cols-[minmax(0,1fr)_7rem] items-center gap-x-4 gap-y-3 rounded-card p-4 md:grid-cols-[minmax(0,1fr)_15rem] md:grid-rows-[1fr_auto_1fr] md:gap-x-8 md:px-10 md:py-6"
      style={{ background: departmentTint(color) }}
    >
      <p className="col-span-2 flex flex-wrap gap-2 font-semibold text-xs md:col-span-1 md:self-end">
        <span className="rounded-full px-2.5 py-1 text-white" style={{ background: color }}>
          {badge}
        </span>
        {note && <span className="rounded-full bg-white px-2.5 py-1">{note}</span>}
      </p>
      <div className="min-w-0 self-start">
        <h2 className="mb-1 line-clamp-2 text-base md:text-xl">{title}</h2>
        {children}
      </div>
      <div className="relative flex aspect-square items-center justify-center self-start rounded-card bg-white md:col-start-2 md:row-span-3 md:row-start-1">
        {image ? (
          <img
            src={image}
            alt={alt}
            loading={isFirst ? "eager" : "lazy"}
            className="size-full rounded-card object-contain p-1.5"
          />
        ) : (
          <Icon size={64} color={color} aria-hidden="true" />
        )}
        {rank && (
          <b
            className="absolute -top-2 -left-2 flex size-9 items-center justify-center rounded-full text-sm text-white"
            style={{ background: color }}
          >
            #{rank}
          </b>
        )}
      </div>
      <div className="col-span-2 flex gap-2 self-end md:col-span-1 md:self-start">
        <Link
          to={action.to}
          className={`${buttonClass(action.color, "small")} shrink-0`}
          style={own}
        >
          {action.text}
        </Link>
        <a href="#category-products" className={`${buttonClass("plain", "small")} max-md:flex-1`}>
          <span>
            {t("See all", "সব দেখুন")}
            <span className="max-md:sr-only">{t(` ${name}`, `: ${named(name)}`)}</span>
          </span>
        </a>
      </div>
    </div>
  );
}
