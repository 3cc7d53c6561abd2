/*
 * Lays out a titled shelf of cards: a heading with a link beside it, and a responsive grid that
 * moves from skeletons to cards or an empty message. The caller supplies finished card nodes in a
 * LiveList, and WhenLoaded decides which state is shown.
 */
import { ArrowRight } from "lucide-react";
import type { ReactNode } from "react";
import { Link } from "react-router";
import type { LiveList } from "../../platform/live";
import { ProductCardSkeleton } from "../../widgets/ProductCardSkeleton";
import { WhenLoaded } from "../../widgets/WhenLoaded";

const CTA =
  "flex min-h-11 shrink-0 items-center gap-1 font-semibold text-sm underline-offset-4 hover:underline";

type ServiceSectionHeadingProps = {
  title: string;
  cta: string;
  href: string;
  /** Set this for links to another host. */
  isElsewhere?: boolean;
};

/**
 * A router Link can't leave the current host, so isElsewhere switches to a plain anchor with a
 * full page load. It defaults to false.
 */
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

/**
 * Built once, when the module loads. Ten cards fill five rows at two columns and two rows at five
 * columns.
 */
const PLACEHOLDERS = Array.from({ length: 10 }, (_, at) => at).map((place) => (
  <ProductCardSkeleton key={place} />
));

/** The cards must have keys. */
export const CardGrid = ({ cards }: { cards: ReactNode[] }) => (
  <div className="grid grid-cols-2 gap-2 sm:gap-4 md:grid-cols-3 lg:grid-cols-4 xl:grid-cols-5">
    {cards}
  </div>
);

type ServiceCardGridProps = { cards: LiveList<ReactNode>; empty: string };

/**
 * Skeletons and cards share CardGrid, so the columns stay the same when loading ends.
 */
export const ServiceCardGrid = ({ cards, empty }: ServiceCardGridProps) => (
  <WhenLoaded
    of={cards}
    skeleton={<CardGrid cards={PLACEHOLDERS} />}
    empty={
      <p className="rounded-card border border-line-strong border-dashed px-4 py-12 text-center text-muted">
        {empty}
      </p>
    }
  >
    <CardGrid cards={cards.rows} />
  </WhenLoaded>
);
