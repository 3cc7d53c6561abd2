/*
 * Draws the steps as a row or column of circles joined by lines. Each step also receives its
 * successor, because the line between two circles belongs to the earlier one but takes its colour
 * from the later one. Step labels serve as React keys and so must differ within an invoice.
 */
import { Check } from "lucide-react";
import type { InvoiceStep } from "../../documents/invoice-data";

/** The progress of the order: horizontal on wide screens, vertical on phones. */
export const InvoiceProgress = ({ steps }: { steps: InvoiceStep[] }) => (
  <section className="break-inside-avoid">
    <h2 className="mb-3 text-sm">Order progress</h2>
    <ol className="sm:flex">
      {steps.map((step, at) => (
        <ProgressStep key={step.label} step={step} next={steps[at + 1]} />
      ))}
    </ol>
  </section>
);

const GREEN = "border-[#15803D] bg-[#15803D]";

/**
 * With step 2 done and step 3 open, the line from 1 to 2 is green and the line from 2 to 3 is
 * grey. The last step has no successor and draws no line.
 */
function ProgressStep({ step, next }: { step: InvoiceStep; next: InvoiceStep | undefined }) {
  const { label, dateLabel, done, current } = step;
  // A date label takes precedence over "Done" and "Not yet".
  return (
    <li className="relative flex flex-1 gap-3 pb-4 last:pb-0 sm:flex-col sm:items-center sm:gap-1.5 sm:pb-0 sm:text-center">
      {next && (
        <span
          aria-hidden="true"
          className={`absolute top-6 bottom-0 left-[11px] w-0.5 sm:top-[11px] sm:bottom-auto sm:left-1/2 sm:h-0.5 sm:w-full ${next.done ? "bg-[#15803D]" : "bg-line-strong"}`}
        />
      )}
      <span
        aria-hidden="true"
        className={`relative flex size-6 shrink-0 items-center justify-center rounded-full border-2 text-white ${done ? GREEN : "border-line-strong bg-white"} ${current ? "ring-4 ring-[#BBF7D0]" : ""}`}
      >
        {done && <Check size={14} strokeWidth={3} />}
      </span>
      <span className={current ? "font-bold" : done ? "" : "text-muted"}>
        {label}
        <span className="block font-normal text-muted text-xs">
          {dateLabel || (done ? "Done" : "Not yet")}
        </span>
      </span>
    </li>
  );
}
