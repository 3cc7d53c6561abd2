import type { ReactNode } from "react";
import { useLang } from "../../base/lang";
import { ExternalLink } from "../../widgets/ExternalLink";
import { PANEL, pageButton } from "../pages/info-look";

/** Ways to contact the team, below the lists of answers. */
export function StillQuestions({ children }: { children: ReactNode }) {
  const { t } = useLang();
  return (
    <section className={`mt-8 px-5 py-8 text-center md:mt-12 ${PANEL} print:hidden`}>
      <h2 className="text-lg">{t("Still have questions?", "আরও প্রশ্ন আছে?")}</h2>
      <div className="mt-4 flex flex-col justify-center gap-3 sm:flex-row">{children}</div>
    </section>
  );
}

/** Hidden when the office has no number. */
export const WhatsAppPill = ({ href, children }: { href: string; children: ReactNode }) =>
  href && (
    <ExternalLink href={href} className={pageButton()}>
      {children}
    </ExternalLink>
  );
