type DotProps = { isOn: boolean; off?: string };

/** Green for what is on. The words beside it say the same. */
export const Dot = ({ isOn, off = "#DC2626" }: DotProps) => (
  <span
    aria-hidden="true"
    className="size-2 shrink-0 rounded-full"
    style={{ background: isOn ? "#16A34A" : off }}
  />
);
