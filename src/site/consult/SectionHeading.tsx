import type { ReactNode } from "react";
import { COLUMN } from "./look";

/** The small text above a title. */
export const Eyebrow = ({ children }: { children: ReactNode }) => (
  <p className="font-semibold text-b2b text-sm">{children}</p>
);

type SectionHeadingProps = {
  /** Set this to use the heading as its section's accessible name. */
  id?: string;
  eyebrow?: string;
  title: string;
  text?: string;
};

export const SectionHeading = ({ id, eyebrow, title, text }: SectionHeadingProps) => (
  <div id={id} className="max-w-2xl">
    {eyebrow && <Eyebrow>{eyebrow}</Eyebrow>}
    <h2 className="mt-1 text-lg md:text-xl">{title}</h2>
    {text && <p className="mt-2 text-pretty text-muted">{text}</p>}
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
    <div className={`py-10 md:py-14 ${COLUMN}`}>
      <SectionHeading id={`b2b-${name}`} {...heading} />
      <div className="mt-5 md:mt-6">{children}</div>
    </div>
  </section>
);
