const TONES = {
  grey: "border-line bg-alt",
  green: "border-success-line bg-success-tint",
  /** For something that staff have to check first. */
  amber: "border-warning-line bg-warning-tint",
};

/** Look of a box with one step of a larger task, often a form. */
export const panelClass = (tone: keyof typeof TONES = "grey"): string =>
  `grid grid-cols-1 gap-3 rounded-card border p-3 ${TONES[tone]}`;
