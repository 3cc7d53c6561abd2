import type { ComponentProps, ReactNode } from "react";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import { ServiceStripe } from "../../widgets/ServiceStripe";
import { EYEBROW } from "./info-look";

const WIDTHS = { narrow: "max-w-3xl", reading: "max-w-[800px]", wide: "max-w-4xl" };

type InfoFrameProps = {
  /** The page's head tags for search engines. */
  head: ComponentProps<typeof SeoHead>;
  width?: keyof typeof WIDTHS;
  children: ReactNode;
};

/** The frame of all information pages. `InfoOpening` must be its first child. */
export const InfoFrame = ({ head, width = "wide", children }: InfoFrameProps) => (
  <PageFrame>
    <SeoHead {...head} />
    <div className="zm-themed min-h-dvh flex-1 bg-page text-page-ink">
      <ServiceStripe />
      <div className={`mx-auto px-4 pt-6 pb-16 md:px-6 md:pt-10 md:pb-24 ${WIDTHS[width]}`}>
        {children}
      </div>
    </div>
  </PageFrame>
);

type InfoOpeningProps = {
  eyebrow: string;
  title: string;
  centred?: boolean;
  /** A smaller size for a title that is one long word. */
  titleSize?: string;
  /** One or two sentences below the title. */
  children?: ReactNode;
};

/** The title of an information page. */
export const InfoOpening = ({
  eyebrow,
  title,
  centred,
  titleSize = "text-xl md:text-2xl",
  children,
}: InfoOpeningProps) => (
  <div className={`mb-8 md:mb-10 ${centred ? "text-center" : ""}`}>
    <p className={EYEBROW}>{eyebrow}</p>
    <h1 className={`mt-2 text-balance ${titleSize}`}>{title}</h1>
    {children && (
      <p className={`mt-3 max-w-2xl text-pretty text-page-muted ${centred ? "mx-auto" : ""}`}>
        {children}
      </p>
    )}
  </div>
);
