import type { ComponentProps, ReactNode } from "react";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import { ON_BAND } from "./info-look";
import { NeuralOrbs } from "./NeuralOrbs";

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
    <div className="zm-themed relative isolate min-h-dvh flex-1 bg-page text-page-ink">
      <NeuralOrbs />
      <div className={`mx-auto px-4 pt-10 pb-16 md:px-6 md:pt-16 md:pb-24 ${WIDTHS[width]}`}>
        {children}
      </div>
    </div>
  </PageFrame>
);

/**
 * Colours of the small text above the title. They are the same in the dark theme, because the
 * band behind them stays light.
 */
const TONES = { indigo: "text-[#4338CA]", rose: "text-[#BE123C]", muted: "text-muted" };

type InfoOpeningProps = {
  eyebrow: string;
  tone?: keyof typeof TONES;
  title: string;
  centred?: boolean;
  /** A smaller size for a title that is one long word. */
  titleSize?: string;
  /** One or two sentences below the title. */
  children?: ReactNode;
};

/**
 * The title of an information page. It is on the light band, so its text is dark in both themes.
 */
export const InfoOpening = ({
  eyebrow,
  tone = "indigo",
  title,
  centred,
  titleSize = "text-[clamp(2rem,4vw,3rem)]",
  children,
}: InfoOpeningProps) => (
  <div className={`mb-8 md:mb-10 ${ON_BAND} ${centred ? "text-center" : ""}`}>
    <p className={`font-bold text-[11px] uppercase tracking-[0.2em] ${TONES[tone]}`}>{eyebrow}</p>
    <h1 className={`mt-3 text-balance leading-[1.12] tracking-[-0.03em] ${titleSize}`}>{title}</h1>
    {children && (
      <p className={`mt-3 max-w-2xl text-pretty text-muted ${centred ? "mx-auto" : ""}`}>
        {children}
      </p>
    )}
  </div>
);
