/*
 * Draws the common frame of the step cards: a coloured section with an icon, a fixed line that
 * introduces the task, the step's title and its content.
 */
import type { LucideIcon } from "lucide-react";
import type { ReactNode } from "react";
import { useLang } from "../../../base/lang";

/**
 * The keys also define the allowed values of `tone`, so a new colour is added only here. Tailwind
 * finds class names by scanning the source text, so they must be written out whole and not put
 * together from parts.
 */
const TONES = {
  amber: "border-warning-line bg-warning-tint",
  green: "border-success-line bg-success-tint",
  yellow: "border-shop-line bg-shop-tint",
  violet: "border-[#D6CCFB] bg-[#F8F6FF]",
  blue: "border-info-line bg-info-tint",
  red: "border-live-line bg-live-tint",
};

type StepCardProps = {
  tone: keyof typeof TONES;
  Icon: LucideIcon;
  title: string;
  children: ReactNode;
};

/** A card with the seller's current task for an order. */
export function StepCard({ tone, Icon, title, children }: StepCardProps) {
  const { t } = useLang();
  // Used twice: as the name of the section for screen readers and as the small line above the
  // title.
  const task = t("What to do now", "এখন যা করবেন");
  return (
    <section
      aria-label={task}
      className={`grid grid-cols-1 gap-3 rounded-card border p-4 sm:p-5 ${TONES[tone]}`}
    >
      <div className="flex items-start gap-3">
        <span className="flex size-10 shrink-0 items-center justify-center rounded-full bg-white">
          <Icon size={20} aria-hidden="true" />
        </span>
        <div className="min-w-0">
          <p className="font-semibold text-muted text-xs">{task}</p>
          <h2 className="text-lg">{title}</h2>
        </div>
      </div>
      {children}
    </section>
  );
}
