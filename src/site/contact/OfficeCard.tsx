/*
 * Draws one office's card from ready-made texts: its contact lines, its opening hours and a
 * WhatsApp link if there is one. The caller translates the texts, except for the "Available:"
 * label.
 */
import { useLang } from "../../base/lang";
import { ExternalLink } from "../../widgets/ExternalLink";
import { PANEL, pillClass } from "../pages/info-look";

type OfficeCardProps = {
  title: string;
  /** Each with its sign; those whose text is not set are left out. */
  lines: readonly (readonly [sign: string, text: string])[];
  hours: string;
  /**
   * With an empty href the card ends after the hours.
   */
  whatsApp: { name: string; href: string };
};

/**
 * Signs serve as list keys, so two lines of one card must not share a sign.
 */
export function OfficeCard({ title, lines, hours, whatsApp }: OfficeCardProps) {
  const { t } = useLang();
  return (
    <section className={`flex flex-col p-5 md:p-6 ${PANEL}`}>
      <h2 className="text-lg">{title}</h2>
      <ul className="mt-3 grid gap-1.5 text-page-muted text-sm">
        {lines
          .filter(([, text]) => text)
          .map(([sign, text]) => (
            <li key={sign}>
              {sign} {text}
            </li>
          ))}
        <li>
          {t("Available:", "খোলা:")} {hours}
        </li>
      </ul>
      {whatsApp.href && (
        <ExternalLink href={whatsApp.href} className={`mt-5 w-full ${pillClass()}`}>
          {whatsApp.name}
        </ExternalLink>
      )}
    </section>
  );
}
