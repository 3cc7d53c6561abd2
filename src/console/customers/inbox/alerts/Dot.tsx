type DotProps = { isOn: boolean; off?: string };

/** Green when on. Always beside a text that says the same. */
export const Dot = ({ isOn, off = "#DC2626" }: DotProps) => (
  <span
    aria-hidden="true"
    className="size-2 shrink-0 rounded-full"
    style={{ background: isOn ? "#16A34A" : off }}
  />
);
