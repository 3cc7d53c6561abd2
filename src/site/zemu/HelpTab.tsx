/*
 * Builds the help view: contact buttons, a search over the FAQ entries, and links to pages. On
 * each render the search text goes through searchHelp, and its result picks the heading and the
 * list: null shows the common questions, an empty array shows a hint to ask the team, and matches
 * show as rows. One state value names the open question, so opening a row closes the one before
 * it. Everything that leads to the chat calls onChat; the page links call onLeave.
 */
import { MessageCircle } from "lucide-react";
import { useState } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { sitePaths } from "../../base/paths";
import { whatsappLink } from "../../lib/phone";
import { counted } from "../../lib/words";
import { OPERATOR_DETAILS } from "../../platform/operator";
import { ExternalLink } from "../../widgets/ExternalLink";
import { TextField } from "../../widgets/TextField";
import { WhatsAppIcon } from "../../widgets/WhatsAppIcon";
import type { FaqEntry } from "../help/faq";
import { useShownAnswer } from "../help/use-shown-answer";
import { HelpFaqItem } from "./HelpFaqItem";
import { commonHelp, searchHelp } from "./help-search";

type HelpTabProps = {
  /** Empty until they have loaded. */
  faqs: readonly FaqEntry[];
  unread: number;
  onChat: () => void;
  /**
   * Runs on a click on a page link. AssistantPanel passes its onClose, so that the panel doesn't
   * stay open over the new page.
   */
  onLeave: () => void;
};

/** WhatsApp, answers to common questions, and links to the help pages. */
export function HelpTab({ faqs, unread, onChat, onLeave }: HelpTabProps) {
  const { t } = useLang();
  const [search, setSearch] = useState("");
  // Holds the text of the question, which is also the row's React key, so two entries in the list
  // with the same q would open together and clash as keys.
  const [openQuestion, setOpenQuestion] = useState<string | null>(null);
  // Gives the fields to lay over an entry for display. The search and the key use the entry as it
  // came, so a changed display text affects neither the matches nor which row is open.
  const shown = useShownAnswer(faqs.length > 0);
  const found = searchHelp(faqs, search);
  const entries = found ?? commonHelp(faqs);

  return (
    <div className="h-full overflow-y-auto overscroll-contain p-4">
      <div className="grid grid-cols-2 gap-2">
        <WhatsAppButton
          number={OPERATOR_DETAILS.supportPhone}
          office={t("Dhaka office", "ঢাকা অফিস")}
        />
        <WhatsAppButton
          number={OPERATOR_DETAILS.japanWhatsApp}
          office={t("Japan office", "জাপান অফিস")}
        />
      </div>

      <button
        type="button"
        onClick={onChat}
        className="mt-2 flex w-full items-center gap-3 rounded-card bg-accent px-4 py-3 text-left text-white"
      >
        <MessageCircle size={22} aria-hidden="true" className="shrink-0" />
        <span className="min-w-0 flex-1">
          <span className="block font-semibold">{t("Chat with Zemu", "Zemu-র সাথে চ্যাট করুন")}</span>
          <span className="block text-sm opacity-85">
            {t("Prices, orders, payments — answers right away", "দাম, অর্ডার, পেমেন্ট — সাথে সাথে উত্তর")}
          </span>
        </span>
        {unread > 0 && <UnreadBadge count={unread} />}
      </button>

      <TextField
        type="search"
        value={search}
        onChange={(text) => {
          setSearch(text);
          // Without this, an answer opened before would be open again as soon as its question came
          // back into the list.
          setOpenQuestion(null);
        }}
        aria-label={t("Search common questions", "সাধারণ প্রশ্ন খুঁজুন")}
        placeholder={t(
          "Search questions — payment, delivery, customs…",
          "প্রশ্ন খুঁজুন — পেমেন্ট, ডেলিভারি, কাস্টমস…",
        )}
        className="mt-4"
      />

      <h3 className="mt-4 text-muted text-sm">{headingOf(found, t)}</h3>
      {found?.length === 0 ? (
        <p className="mt-2 text-sm">
          {t("We couldn’t find that in our FAQ.", "আমাদের প্রশ্নোত্তরে এটি পাওয়া যায়নি।")}{" "}
          <button
            type="button"
            onClick={onChat}
            className="font-semibold text-accent underline underline-offset-2"
          >
            {t("Ask our team", "আমাদের টিমকে জিজ্ঞেস করুন")}
          </button>
          {t(" or message us on WhatsApp.", " অথবা WhatsApp-এ মেসেজ দিন।")}
        </p>
      ) : (
        <ul>
          {entries.map((entry) => (
            <HelpFaqItem
              key={entry.q}
              entry={{ ...entry, ...shown(entry) }}
              open={entry.q === openQuestion}
              onToggle={() => setOpenQuestion(entry.q === openQuestion ? null : entry.q)}
              onNeedHelp={onChat}
            />
          ))}
        </ul>
      )}

      <nav className="mt-3 flex flex-wrap gap-x-5 border-line border-t pt-1">
        {[
          { to: sitePaths.faq, label: t("All 100 FAQs", "সব ১০০টি প্রশ্নোত্তর") },
          { to: sitePaths.help, label: t("Help Center", "হেল্প সেন্টার") },
          { to: sitePaths.trackOrder, label: t("Track an order", "অর্ডার ট্র্যাক করুন") },
        ].map(({ to, label }) => (
          <Link
            key={to}
            to={to}
            onClick={onLeave}
            className="flex min-h-11 items-center font-semibold text-sm underline underline-offset-2"
          >
            {label}
          </Link>
        ))}
      </nav>
    </div>
  );
}

function headingOf(found: FaqEntry[] | null, t: (en: string, bn: string) => string): string {
  // The null check has to come first, because the lines after it read the length.
  if (!found) return t("Common questions", "সাধারণ প্রশ্ন");
  if (found.length === 0) return t("No matching questions", "কোনো প্রশ্ন মেলেনি");
  return t(counted(found.length, "matching question"), `${found.length}টি প্রশ্ন মিলেছে`);
}

/**
 * Shows 99 as it is and 100 as 99+, so the badge stays narrow. A count of 0 would show as 0, so
 * the header in AssistantPanel and the chat button in HelpTab first check that unread is above 0.
 */
export const UnreadBadge = ({ count }: { count: number }) => (
  <span className="min-w-6 rounded-full bg-live px-1.5 py-1 text-center font-bold text-white text-xs tabular-nums">
    {count > 99 ? "99+" : count}
  </span>
);

/**
 * Without a link for the number, the falsy value itself is returned and React draws nothing, so
 * the other office's button stands alone in the two-column grid.
 */
function WhatsAppButton({ number, office }: { number: string; office: string }) {
  const link = whatsappLink(number);
  return (
    link && (
      <ExternalLink
        href={link}
        className="flex min-h-14 items-center gap-2.5 rounded-card border border-line-strong px-3 hover:bg-alt"
      >
        <span className="text-[#128C4A]">
          <WhatsAppIcon size={22} />
        </span>
        <span>
          <span className="block font-semibold text-sm">WhatsApp</span>
          <span className="block text-muted text-xs">{office}</span>
        </span>
      </ExternalLink>
    )
  );
}
