/*
 * Supplies the heading and the card grid for a section of a page. The heading sets a title beside
 * a link, and the grid shows placeholders, cards or a message. Placeholders and cards share the
 * same column classes, so the columns stay put when the cards arrive.
 */
import { ArrowRight } from "lucide-react";
import type { ReactNode } from "react";
import { Link } from "react-router";
import { ProductCardSkeleton } from "../browse/BrowseSkeleton";

const CTA =
  "flex min-h-11 shrink-0 items-center gap-1 font-semibold text-sm underline-offset-4 hover:underline";

type ServiceSectionHeadingProps = {
  title: string;
  cta: string;
  href: string;
  /** On another host. */
  isElsewhere?: boolean;
};

export const ServiceSectionHeading = ({
  title,
  cta,
  href,
  isElsewhere = false,
}: ServiceSectionHeadingProps) => {
  const content = (
    <>
      {cta}
      <ArrowRight size={16} aria-hidden="true" />
    </>
  );
  // The router's `Link` only navigates within this app, so an address on another host needs a
  // plain anchor, which makes the browser load it.
  return (
    <div className="mb-2 flex flex-wrap items-center justify-between gap-x-4">
      <h2 className="text-lg md:text-xl">{title}</h2>
      {isElsewhere ? (
        <a href={href} className={CTA}>
          {content}
        </a>
      ) : (
        <Link to={href} className={CTA}>
          {content}
        </Link>
      )}
    </div>
  );
};

const GRID = "grid grid-cols-2 gap-2 sm:gap-4 md:grid-cols-3 lg:grid-cols-4 xl:grid-cols-5";
/**
 * Ten placeholders fill five rows of two or two rows of five; three or four columns leave the last
 * row incomplete.
 */
const PLACEHOLDERS = Array.from({ length: 10 }, (_, at) => at);

type ServiceCardGridProps = {
  /** Each with a key of its own. */
  cards: ReactNode[];
  loading: boolean;
  empty: string;
};

export function ServiceCardGrid({ cards, loading, empty }: ServiceCardGridProps) {
  // Loading comes first: cards passed meanwhile stay hidden, and the empty message can't flash up
  // before the answer is known.
  if (loading) {
    return (
      <div aria-busy="true" className={GRID}>
        {PLACEHOLDERS.map((card) => (
          <ProductCardSkeleton key={card} />
        ))}
      </div>
    );
  }
  if (cards.length > 0) return <div className={GRID}>{cards}</div>;
  return (
    <p className="rounded-card border border-line-strong border-dashed px-4 py-12 text-center text-muted">
      {empty}
    </p>
  );
}
