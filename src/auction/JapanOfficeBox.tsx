/*
 * Shows the office's postal address under an introduction from the caller, with a phone link and a
 * button that copies the address. The office data is fixed when the module loads, so only the
 * introduction, the language and the copied state change what is drawn. The address is marked as
 * Japanese whatever the language of the page.
 */
import { Building2 } from "lucide-react";
import { useLang } from "../base/lang";
import { useCopied } from "../lib/use-copied";
import { JAPAN_OFFICE } from "../platform/operator";
import { buttonClass } from "../widgets/button-class";
import { japanOfficeLine } from "./japan-office";

const { name, postal, address, phone } = JAPAN_OFFICE;

/** The address to which a seller in Japan ships a sold item. */
export function JapanOfficeBox({ intro }: { intro: string }) {
  const { t } = useLang();
  // `copied` only switches the button's text.
  const { copied, copy } = useCopied(1_800);
  // The phone link drops the hyphens, so 12-34 would dial 1234, while the visible number keeps
  // them. The copied text has four lines: postal code, address, name and phone.
  return (
    <div className="flex gap-3 rounded-card border border-line bg-alt p-4 text-sm">
      <Building2 size={20} aria-hidden="true" className="shrink-0 text-muted" />
      <div className="min-w-0 grow">
        <p>{intro}</p>
        <address lang="ja" className="mt-2 not-italic">
          〒{postal}
          <br />
          {address}
          <br />
          {name}
        </address>
        <a
          href={`tel:${phone.replaceAll("-", "")}`}
          className="inline-flex min-h-11 items-center tabular-nums underline hover:no-underline"
        >
          {phone}
        </a>
        <div>
          <button
            type="button"
            aria-label={t(
              `Copy the address: ${japanOfficeLine()}`,
              `ঠিকানা কপি করুন: ${japanOfficeLine()}`,
            )}
            onClick={() => copy([`〒${postal}`, address, name, phone].join("\n"))}
            className={buttonClass("plain", "small")}
          >
            {copied ? t("Copied", "কপি হয়েছে") : t("Copy address", "ঠিকানা কপি করুন")}
          </button>
        </div>
      </div>
    </div>
  );
}
