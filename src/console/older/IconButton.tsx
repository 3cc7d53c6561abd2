import type { LucideIcon } from "lucide-react";
import type { ComponentProps } from "react";

type IconButtonProps = Omit<ComponentProps<"button">, "type" | "title" | "children"> & {
  /** Tooltip and accessible name. */
  title: string;
  Icon: LucideIcon;
};

/** A small button for table rows, larger on touch screens. */
export const IconButton = ({ title, Icon, ...button }: IconButtonProps) => (
  <button
    type="button"
    title={title}
    aria-label={title}
    {...button}
    className="flex size-11 items-center justify-center rounded-[7px] text-console-muted hover:bg-alt hover:text-console-heading disabled:opacity-40 xl:size-7"
  >
    <Icon size={15} aria-hidden="true" />
  </button>
);
