import { Link2 } from "lucide-react";
import { useState } from "react";
import { useLocation } from "react-router";
import { useLang } from "../../base/lang";
import { useCopied } from "../../lib/use-copied";

type CopyLinkProps = {
  /** The id of the linked element. */
  id: string;
  /** The name of the element: "answer" or "section". */
  what: string;
  /** The query that the address needs. */
  search?: string;
  /** Shows only an icon, for the end of a line. */
  iconOnly?: boolean;
};

/** A button that copies a link to one part of the page. */
export function CopyLink({ id, what, search = "", iconOnly }: CopyLinkProps) {
  const { pathname } = useLocation();
  const { t } = useLang();
  const { copied, copy } = useCopied();
  const [isRefused, setIsRefused] = useState(false);
  const refusal =
    isRefused && t("Your browser does not allow copying.", "আপনার ব্রাউজার কপি করতে দিচ্ছে না।");
  return (
    <div
      className={`flex items-center gap-x-3 text-page-muted text-sm print:hidden ${iconOnly ? "flex-row-reverse" : "flex-wrap"}`}
    >
      <button
        type="button"
        onClick={async () =>
          setIsRefused(!(await copy(`${location.origin}${pathname}${search}#${id}`)))
        }
        className="inline-flex min-h-11 min-w-11 items-center justify-center gap-1.5 underline-offset-2 hover:text-page-ink hover:underline"
      >
        <Link2 size={16} aria-hidden="true" />
        <span className={iconOnly ? "sr-only" : ""}>
          {t(`Copy link to this ${what}`, "লিংক কপি করুন")}
        </span>
      </button>
      <span role="status" className="wrap-normal">
        {copied ? t("Copied", "কপি হয়েছে") : refusal}
      </span>
    </div>
  );
}
