import type { ReactNode } from "react";

type HomeSectionProps = {
  /** The id for links to the section. */
  id: string;
  isTinted?: boolean;
  children: ReactNode;
};

export const HomeSection = ({ id, isTinted = false, children }: HomeSectionProps) => (
  // The scroll margin keeps the section's top below the sticky header.
  <section id={id} className={`scroll-mt-36 ${isTinted ? "border-line border-y bg-alt" : ""}`}>
    <div className="mx-auto max-w-content px-4 py-7 md:px-6 md:py-10">{children}</div>
  </section>
);
