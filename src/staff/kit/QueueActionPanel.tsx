import type { ReactNode } from "react";

const TONES = {
  grey: "border-line bg-alt",
  /** For a step that ends well, such as an item that was bought. */
  green: "border-success-line bg-success-tint",
};

type QueueActionPanelProps = { tone?: keyof typeof TONES; children: ReactNode };

/** Holds the fields of the step that is being done, below its row in a queue. */
export const QueueActionPanel = ({ tone = "grey", children }: QueueActionPanelProps) => (
  <div className={`grid grid-cols-1 gap-3 rounded-card border p-4 ${TONES[tone]}`}>{children}</div>
);
