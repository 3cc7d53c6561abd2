import type { ReactNode } from "react";

type BandProps = {
  /** The target of links to this section. */
  id?: string;
  title?: string;
  /** Names a section without a title for screen readers. */
  label?: string;
  children: ReactNode;
};

/** A full-width section of a landing page. */
export const Band = ({ id, title, label, children }: BandProps) => (
  <section
    id={id}
    aria-label={label}
    className="scroll-mt-4 border-line border-t md:scroll-mt-44 md:even:bg-alt"
  >
    <div className="mx-auto max-w-content px-4 py-10 md:px-6 md:py-14">
      {title && <h2 className="text-lg md:text-xl">{title}</h2>}
      {children}
    </div>
  </section>
);
