import { CircleCheck } from "lucide-react";
import { useEffect, useRef } from "react";

const NEXT = [
  ["Zemora reviews", "Your details and NID are checked by the team."],
  ["You get approved", "A notification and email when your seller account is ready."],
  ["List and sell", "Add products in Seller Center — one by one or from Excel."],
] as const;

/** Stands in the place of the form once it has been sent. */
export function ApplicationSent({ phone }: { phone: string }) {
  const panel = useRef<HTMLElement>(null);
  useEffect(() => {
    panel.current?.focus({ preventScroll: true });
    panel.current?.scrollIntoView({ behavior: "smooth", block: "center" });
  }, []);
  return (
    <section
      ref={panel}
      tabIndex={-1}
      aria-labelledby="application-sent"
      className="rounded-card border border-success-line bg-success-tint p-5 outline-none md:p-8"
    >
      <CircleCheck size={32} aria-hidden="true" className="text-success" />
      <h3 id="application-sent" className="mt-2 text-lg">
        Application submitted
      </h3>
      <p className="mt-2 max-w-3xl">
        Thank you! Zemora will check your details and documents. We may call or WhatsApp you on{" "}
        <b>{phone}</b>. You’ll get a notification as soon as your seller account is approved.
      </p>
      <ol className="mt-5 grid gap-3 md:grid-cols-3">
        {NEXT.map(([title, text], at) => (
          <li key={title} className="rounded-card border border-line bg-white p-4">
            <p className="text-muted text-sm">Step {at + 1}</p>
            <h4 className="mt-1 font-semibold">{title}</h4>
            <p className="mt-1 text-sm">{text}</p>
          </li>
        ))}
      </ol>
    </section>
  );
}
