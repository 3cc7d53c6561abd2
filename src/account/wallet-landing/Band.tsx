import type { ReactNode } from "react";
import { WALLET_THEME } from "../../base/tokens";

const LOOKS = {
  yellow: "bg-wallet text-wallet-ink",
  black: "bg-wallet-ink text-white",
  white: "bg-white text-wallet-ink",
};

type BandProps = {
  look: keyof typeof LOOKS;
  /** Lets links lead here. */
  id?: string;
  narrow?: boolean;
  children: ReactNode;
};

/** A part of the page over its whole width. */
export const Band = ({ look, id, narrow = false, children }: BandProps) => (
  <section id={id} className={`scroll-mt-32 ${LOOKS[look]}`}>
    <div
      className={`mx-auto px-4 py-12 md:px-6 md:py-16 ${narrow ? "max-w-[860px]" : "max-w-content"}`}
    >
      {children}
    </div>
  </section>
);

/** Size of the headlines, which are louder here than anywhere else. */
export const LOUD = "text-[clamp(2.5rem,7vw,4.5rem)] leading-[1.08]";

/** White letters with a black outline, for yellow grounds. */
export const Shout = ({ children }: { children: ReactNode }) => (
  <span style={WALLET_THEME.shout}>{children}</span>
);
