const TONES = {
  grey: "border-line bg-alt",
  /** For a step that ends well, such as an item that was bought. */
  green: "border-success-line bg-success-tint",
  /** For what has to be checked first. */
  amber: "border-warning-line bg-warning-tint",
};

/** Look of the box, often a form, that holds one step of a larger thing. */
export const panelClass = (tone: keyof typeof TONES = "grey"): string =>
  `grid grid-cols-1 gap-3 rounded-card border p-3 ${TONES[tone]}`;
