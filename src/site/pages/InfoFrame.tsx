import type { ComponentProps, ReactNode } from "react";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../chrome/PageFrame";
import { NeuralOrbs } from "./NeuralOrbs";

const WIDTHS = { narrow: "max-w-3xl", wide: "max-w-4xl" };

type InfoFrameProps = {
  /** What the page tells search engines. */
  head: ComponentProps<typeof SeoHead>;
  width?: keyof typeof WIDTHS;
  children: ReactNode;
};

/** What every information page stands in; `InfoOpening` comes first in it. */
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

type InfoOpeningProps = {
  eyebrow: string;
  title: string;
  centred?: boolean;
  /** A sentence or two below the title. */
  children?: ReactNode;
};

/** What the page is about. It lies on the light band, so its letters are dark in either theme. */
export const InfoOpening = ({ eyebrow, title, centred, children }: InfoOpeningProps) => (
  <div className={`mb-8 text-ink md:mb-10 ${centred ? "text-center" : ""}`}>
    <p className="font-bold text-[#4338CA] text-[11px] uppercase tracking-[0.2em]">{eyebrow}</p>
    <h1 className="mt-3 text-balance text-[clamp(2rem,4vw,3rem)] leading-[1.12] tracking-[-0.03em]">
      {title}
    </h1>
    {children && (
      <p className={`mt-3 max-w-2xl text-pretty text-muted ${centred ? "mx-auto" : ""}`}>
        {children}
      </p>
    )}
  </div>
);
