import type { ReactNode } from "react";
import { Link } from "react-router";
import { buttonClass } from "../../widgets/button-class";
import { departmentTint, type ShopDepartment } from "../departments";

type SpotlightSlideProps = {
  department: ShopDepartment;
  badge: string;
  /** A second, quieter badge. */
  note?: string | false;
  title: string;
  /** In the department's colour unless it names another. */
  action: { text: string; to: string; color?: "proxy" };
  image?: string;
  alt?: string;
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
  rank,
  children,
}: SpotlightSlideProps) {
  const { name, color, icon: Icon } = department;
  const own = action.color ? undefined : { background: color, color: "white" };
  return (
    <div
      className="grid grid-cols-[minmax(0,1fr)_7rem] items-center gap-4 rounded-card p-4 md:grid-cols-[minmax(0,1fr)_17rem] md:gap-8 md:px-10 md:py-6"
      style={{ background: departmentTint(color) }}
    >
      <div className="min-w-0">
        <p className="flex flex-wrap gap-2 font-semibold text-xs">
          <span className="rounded-full px-2.5 py-1 text-white" style={{ background: color }}>
            {badge}
          </span>
          {note && <span className="rounded-full bg-white px-2.5 py-1">{note}</span>}
        </p>
        <h2 className="mt-3 line-clamp-2 text-base md:text-xl">{title}</h2>
        <div className="mt-2">{children}</div>
      </div>
      <div className="relative flex aspect-square items-center justify-center rounded-card bg-white">
        {image ? (
          <img
            src={image}
            alt={alt}
            loading="lazy"
            className="size-full rounded-card object-contain p-2"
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
      <div className="col-span-2 flex flex-wrap gap-2 md:col-span-1">
        <Link
          to={action.to}
          className={`${buttonClass(action.color)} text-sm! max-md:flex-1`}
          style={own}
        >
          {action.text}
        </Link>
        <a href="#category-products" className={`${buttonClass("plain")} text-sm! max-md:flex-1`}>
          See all {name}
        </a>
      </div>
    </div>
  );
}
