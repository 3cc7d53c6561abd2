import type { ReactNode } from "react";
import { WALLET_THEME } from "../../base/tokens";

const LOOKS = {
  yellow: "bg-wallet text-wallet-ink",
  black: "bg-wallet-ink text-white",
  white: "bg-white text-wallet-ink",
};

type BandProps = {
  look: keyof typeof LOOKS;
  /** The target of links to this section. */
  id?: string;
  narrow?: boolean;
  children: ReactNode;
};

/** A section with a full-width background. */
export const Band = ({ look, id, narrow = false, children }: BandProps) => (
  <section id={id} className={`scroll-mt-32 ${LOOKS[look]}`}>
    <div
      className={`mx-auto px-4 py-12 md:px-6 md:py-16 ${narrow ? "max-w-[860px]" : "max-w-content"}`}
    >
      {children}
    </div>
  </section>
);

/** The size of the headlines, which are larger than on other pages. */
export const LOUD = "text-[clamp(2.5rem,7vw,4.5rem)] leading-[1.08]";

/** White letters with a black outline, for yellow backgrounds. */
export const Shout = ({ children }: { children: ReactNode }) => (
  <span style={WALLET_THEME.shout}>{children}</span>
);
