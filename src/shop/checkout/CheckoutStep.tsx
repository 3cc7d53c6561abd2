/*
 * Frames one numbered step of the checkout with a title, an optional action and its content. A
 * finished step shows a check mark instead of its number.
 */
import { Check } from "lucide-react";
import { type ReactNode, useId } from "react";

type CheckoutStepProps = {
  number: number;
  title: string;
  done: boolean;
  /** Shown next to the title. */
  action?: ReactNode;
  children: ReactNode;
};

export function CheckoutStep({ number, title, done, action, children }: CheckoutStepProps) {
  // Ties the section to its heading, which names it for screen readers. Steps share a page, so a
  // fixed id would clash.
  const id = useId();
  return (
    <section aria-labelledby={id} className="rounded-card border border-line bg-white p-4 md:p-6">
      <div className="mb-4 flex min-h-11 items-center gap-3">
        <span
          aria-hidden="true"
          className={`flex size-8 shrink-0 items-center justify-center rounded-full font-bold text-sm ${done ? "bg-success text-white" : "bg-ink text-white"}`}
        >
          {done ? <Check size={18} /> : number}
        </span>
        <h2 id={id} className="flex-1 text-lg">
          {title}
        </h2>
        {action}
      </div>
      {children}
    </section>
  );
}
