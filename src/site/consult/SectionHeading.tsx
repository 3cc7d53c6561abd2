import type { ReactNode } from "react";
import { COLUMN, HEADING } from "./look";

type EyebrowProps = { onAccent?: boolean; children: ReactNode };

/** The small text above a title. */
export const Eyebrow = ({ onAccent = false, children }: EyebrowProps) => (
  <p
    className={`inline-flex items-center gap-2 font-bold text-xs uppercase tracking-[0.16em] ${onAccent ? "text-white" : "text-b2b"}`}
  >
    <span aria-hidden="true" className="size-1.5 rounded-full bg-current" />
    {children}
  </p>
);

type SectionHeadingProps = {
  /** Set this to use the heading as its section's accessible name. */
  id?: string;
  eyebrow: string;
  title: string;
  text?: string;
  centred?: boolean;
};

export const SectionHeading = ({ id, eyebrow, title, text, centred }: SectionHeadingProps) => (
  <div id={id} className={`max-w-2xl ${centred ? "mx-auto text-center" : ""}`}>
    <Eyebrow>{eyebrow}</Eyebrow>
    <h2 className={`mt-3 text-xl md:text-[2.125rem] md:leading-[1.2] ${HEADING}`}>{title}</h2>
    {text && <p className="mt-3 text-pretty text-b2b-muted">{text}</p>}
  </div>
);

type SectionProps = Omit<SectionHeadingProps, "id"> & {
  /** Used in the heading's id, which labels the section. */
  name: string;
  className?: string;
  children: ReactNode;
};

/** A section of the page with its heading. */
export const Section = ({ name, className = "", children, ...heading }: SectionProps) => (
  <section aria-labelledby={`b2b-${name}`} className={className}>
    <div className={`py-12 md:py-16 ${COLUMN}`}>
      <SectionHeading id={`b2b-${name}`} {...heading} />
      <div className="mt-8 md:mt-10">{children}</div>
    </div>
  </section>
);
