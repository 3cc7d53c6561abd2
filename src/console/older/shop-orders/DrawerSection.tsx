/*
 * Frames one titled block of the order drawer; in print, the border, background and padding go,
 * leaving the plain content.
 */
import type { ReactNode } from "react";
import { panelClass } from "../../../staff/kit/panel-class";

type DrawerSectionProps = { title: string; children: ReactNode };

export const DrawerSection = ({ title, children }: DrawerSectionProps) => (
  <section className={`wrap-anywhere print:border-0 print:bg-white print:p-0 ${panelClass()}`}>
    <h3 className="text-console-heading">{title}</h3>
    {children}
  </section>
);
