import { Wordmark } from "../../base/Logo";

/** Use "light" on dark backgrounds. */
export const AdminLogo = ({ tone = "dark" }: { tone?: "dark" | "light" }) => (
  <span className="grid justify-items-start">
    <Wordmark tone={tone} className="h-8" />
    <span
      className={`-mt-1.5 pl-9 font-semibold text-xs ${tone === "light" ? "text-white/60" : "text-console-muted"}`}
    >
      Admin
    </span>
  </span>
);
