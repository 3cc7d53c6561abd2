type StatusDotProps = { isOn: boolean; off?: string };

/** Green when on. Always beside a text that says the same. */
export const StatusDot = ({ isOn, off = "#DC2626" }: StatusDotProps) => (
  <span
    aria-hidden="true"
    className="size-2 shrink-0 rounded-full"
    style={{ background: isOn ? "#16A34A" : off }}
  />
);
