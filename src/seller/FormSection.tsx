/*
 * Puts a heading, made from the caller's number and title, above a one-column grid of fields, with
 * a dividing line unless the section comes first.
 */
import type { ReactNode } from "react";

type FormSectionProps = { number: number; title: string; children: ReactNode };

/** A numbered section of a long form. */
export const FormSection = ({ number, title, children }: FormSectionProps) => (
  <section className="border-line border-t px-4 py-6 first:border-t-0 md:px-6">
    <h2 className="mb-4 text-lg">
      {number}. {title}
    </h2>
    <div className="grid grid-cols-1 gap-5">{children}</div>
  </section>
);
