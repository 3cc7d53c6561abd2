/*
 * Renders the closing part of the request page: the estimated total, the contact fields, the send
 * buttons and the quotation form. The parent passes each item with its quote and its problem, and
 * the count, the total and the completeness are derived from that list on every render. Contact
 * values come from one hook that lays typed text over known details; the contact fields and the
 * quotation form both read and change them there. Sending checks the list, the sign-in and the
 * contact details in that order before the network call, and the list is emptied only after
 * success.
 */
import { FileText } from "lucide-react";
import { useRef, useState } from "react";
import { Link, useNavigate } from "react-router";
import { useKnownContact } from "../../account/known-contact";
import { useSignIn } from "../../base/history-state";
import { useLang } from "../../base/lang";
import { accountPaths, proxyPaths } from "../../base/paths";
import { useDraftState } from "../../base/use-draft-state";
import { useBusy } from "../../lib/hooks";
import { formatTaka } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { counted } from "../../lib/words";
import { useAuthUser } from "../../platform/session";
import type { MasterPricingConfig } from "../../pricing/master-pricing";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { FormError } from "../../widgets/FormError";
import { type ContactValues, checkContactFields, readContact } from "../contact-fields";
import { type InstantQuoteLine, summarizeInstantQuotes } from "../instant-quote";
import { RequiredContactFields } from "../RequiredContactFields";
import type { RequestDraftItem } from "../request-draft";
import { BasketPrice } from "./BasketPrice";
import { QuotationForm } from "./QuotationForm";
import { emptyRequestList } from "./request-list";
import { sendRequest } from "./send-request";

type RequestSummaryProps = {
  /**
   * Each entry pairs a draft item with its price and with whatever still blocks it; an entry whose
   * problem is null counts as ready.
   */
  list: readonly {
    item: RequestDraftItem;
    quote: InstantQuoteLine | null;
    problem: Sentence | null;
  }[];
  pricing: MasterPricingConfig;
  /**
   * Passed on unchanged and stored in the estimate of each quoted item, so it has to be the rate
   * that the quotes were computed with.
   */
  rate: number;
  /**
   * Owned by the parent. The hint also needs a list that is filled but incomplete, so it
   * disappears by itself once the last problem is solved.
   */
  showsProblems: boolean;
  /** Called when a button is pressed while the list is incomplete. */
  onIncomplete: () => void;
};

/** The customer's contact details: as typed, or else from the profile. */
function useContact() {
  const { user, loading } = useAuthUser();
  const saved = useKnownContact(user);
  // Stored in the tab, because phones may unload the page while the customer looks for another
  // link.
  const typed = useDraftState("request contact", readContact, undefined, `${user?.uid}`);
  // The email of the signed-in account wins over one in the saved details, and becomes an empty
  // text when there is none.
  const known = { ...saved, email: user?.email ?? "" };
  // Typed values are spread last and override the known ones field by field: a saved name and a
  // newly typed phone number end up in the same contact.
  return {
    user,
    isUserUnknown: loading,
    contact: { ...known, ...typed.value },
    // Merges into the typed values alone. Details that the customer hasn't touched aren't copied
    // into the draft, so they keep following the profile.
    changeContact: (change: Partial<ContactValues>) =>
      typed.set((current) => ({ ...current, ...change })),
  };
}

/** The total of the list, with the buttons to send it. */
export function RequestSummary({
  list,
  pricing,
  rate,
  showsProblems,
  onIncomplete,
}: RequestSummaryProps) {
  const { t } = useLang();
  const navigate = useNavigate();
  const signIn = useSignIn();
  const { user, isUserUnknown, contact, changeContact } = useContact();
  const { busy: sending, run } = useBusy();
  const [problem, setProblem] = useState<Sentence>("");
  // Turns true at the first attempt to send with faulty contact fields, so nobody sees errors
  // before trying. It isn't set back; the errors go away as the fields are corrected.
  const [showsContactProblems, setShowsContactProblems] = useState(false);
  // Holds only the customer's wish. The form also needs a complete list, so it hides when an item
  // gets a problem and returns when that is solved.
  const [isQuoting, setIsQuoting] = useState(false);
  const heading = useRef<HTMLHeadingElement>(null);
  // Rendered only for a signed-in user with items on the list, so the ref can be null.
  const contactBlock = useRef<HTMLDivElement>(null);
  const outcome = useRef<HTMLDivElement>(null);

  const count = list.length;
  const basket = summarizeInstantQuotes(
    pricing,
    list.map(({ quote }) => quote),
  );
  // The count is checked separately because every() is true for an empty list, which would
  // otherwise pass as ready to send.
  const isComplete = count > 0 && list.every((entry) => !entry.problem);
  // Computed on every render, even while the errors are hidden, because send() decides by it.
  const contactProblems = checkContactFields(contact, true);

  // The order of the checks matters: the contact fields exist only for a signed-in user with
  // items, so pointing to them makes sense only after the first two checks have passed.
  async function send() {
    setProblem("");
    if (!isComplete) return onIncomplete();
    // Nothing here resumes the sending after sign-in; the customer has to press the button again.
    if (!user) return signIn({ to: proxyPaths.request });
    if (Object.keys(contactProblems).length > 0) {
      setShowsContactProblems(true);
      setProblem({
        en: "Fill in your name, WhatsApp number, email and home delivery address, then send.",
        bn: "নাম, WhatsApp নম্বর, ইমেইল আর বাসার ঠিকানা লিখে তারপর পাঠান।",
      });
      contactBlock.current?.scrollIntoView({ behavior: "smooth", block: "center" });
      return;
    }
    const { name, phone, address, email = "" } = contact;
    // Trimmed here and not while typing, because a field that drops trailing spaces at each key
    // press would make it hard to type a name of two words.
    const to = {
      fullName: name.trim(),
      phone: phone.trim(),
      address: address.trim(),
      email: email.trim(),
    };
    // The list and the rate are those of the render in which the button was pressed, so the stored
    // estimate matches the price that was on the screen.
    const sent = await sendRequest(user, to, list, rate);
    // After a failure the list stays as it is, so pressing the button again sends the same items.
    if (!sent.ok) {
      setProblem(sent.reason);
      // On phones, the button is far below the result.
      outcome.current?.scrollIntoView({ behavior: "smooth", block: "center" });
      return;
    }
    // Must come after the check above: emptying the list any earlier would lose the items when
    // sending fails.
    emptyRequestList();
    navigate(proxyPaths.requestReceived(sent.data));
  }

  // Used by the phone bar. Unlike the button in the panel, which toggles the form, this one only
  // opens it, and it reports an incomplete list where the panel's button is disabled.
  function openQuotation() {
    if (!isComplete) return onIncomplete();
    setIsQuoting(true);
    // The new state isn't rendered yet at this point; the short delay lets the form appear before
    // the scrolling starts.
    setTimeout(() => heading.current?.scrollIntoView({ behavior: "smooth" }), 50);
  }

  // The first text is for the panel on wide screens, the second, mostly shorter one for the phone
  // bar.
  const sendTexts = user
    ? [t("Send request to Zemora", "Zemora-এ রিকোয়েস্ট পাঠান"), t("Send request", "রিকোয়েস্ট পাঠান")]
    : [t("Sign in and send", "সাইন ইন করে পাঠান"), t("Sign in & send", "সাইন ইন করে পাঠান")];
  // Shared by both send buttons, so they show the same progress. Only the panel's button has to
  // check for an empty list, because the phone bar isn't rendered without items.
  const sendButton = {
    busy: sending,
    busyText: t("Sending…", "পাঠানো হচ্ছে…"),
    color: "proxy",
    onClick: () => run(send),
  } as const;
  // A dash keeps the phone bar from showing a total of zero when no item has a price.
  const total = basket.priced > 0 ? formatTaka(basket.totalBdt) : "—";

  // With items on the list, both send buttons are in the markup; the lg classes show one or the
  // other by screen width.
  return (
    <>
      <section className="rounded-card border border-line p-4 md:p-6 lg:sticky lg:top-44 lg:max-h-[calc(100dvh-12rem)] lg:scroll-pb-20 lg:overflow-y-auto">
        <h2 ref={heading} className="mb-3 scroll-mt-4 text-lg md:scroll-mt-44">
          {t("Your request", "আপনার রিকোয়েস্ট")}
          {count > 0 && (
            <span className="font-body font-normal text-base text-muted">
              {" "}
              {t(`· ${counted(count, "item")}`, `· ${count}টি পণ্য`)}
            </span>
          )}
        </h2>
        <BasketPrice basket={basket} />
        {user && count > 0 && (
          <div ref={contactBlock} id="proxy-contact" className="mt-4 border-line border-t pt-4">
            <h3 className="mb-3 text-base">
              {t("Your details", "আপনার তথ্য")}{" "}
              <span className="font-body font-normal text-muted text-sm">
                {t("— all required", "— সবগুলো লাগবে")}
              </span>
            </h3>
            <RequiredContactFields
              idPrefix="proxy"
              values={contact}
              onChange={changeContact}
              problems={contactProblems}
              showErrors={showsContactProblems}
              stacked
              withEmail
            />
          </div>
        )}
        <div ref={outcome} className="mt-4 grid gap-2">
          <FormError text={problem} />
          {showsProblems && count > 0 && !isComplete && (
            <FormError
              text={{
                en: "Finish the items marked in red, then send.",
                bn: "লাল চিহ্নিত পণ্যগুলো ঠিক করে তারপর পাঠান।",
              }}
            />
          )}
        </div>
        {/* Stays visible while the details above scroll. */}
        <div className="sticky -bottom-6 grid bg-white py-3 max-lg:hidden">
          <BusyButton {...sendButton} disabled={count === 0 || isUserUnknown}>
            {sendTexts[0]}
          </BusyButton>
        </div>
        <div className="grid gap-2 max-lg:mt-2">
          <button
            type="button"
            aria-expanded={isQuoting && isComplete}
            disabled={!isComplete}
            onClick={() => setIsQuoting(!isQuoting)}
            className={buttonClass("plain")}
          >
            {t("Get quotation (PDF, email, share)", "কোটেশন নিন (PDF, ইমেইল, শেয়ার)")}
          </button>
          {count > 0 && !isComplete && (
            <p className="text-muted text-sm">
              {t(
                "For a quotation, first finish or remove the items that aren’t ready.",
                "কোটেশন নিতে আগে অসম্পূর্ণ পণ্যগুলো ঠিক করুন বা সরিয়ে দিন।",
              )}
            </p>
          )}
        </div>
        {isQuoting && isComplete && (
          <QuotationForm
            items={list.map(({ item }) => item)}
            contact={contact}
            onChange={changeContact}
          />
        )}
        {user && (
          <Link
            to={accountPaths.quotes}
            className="mt-2 inline-flex min-h-11 items-center font-medium text-sm underline underline-offset-2 hover:no-underline"
          >
            {t("My quotes", "আমার কোটেশন")}
          </Link>
        )}
      </section>
      {count > 0 && (
        <div className="sticky bottom-0 z-30 -mx-4 -mb-4 flex items-center gap-2 border-line border-t bg-white px-4 pt-2 pb-[calc(0.5rem+env(safe-area-inset-bottom))] md:-mx-6 md:px-6 lg:hidden">
          <p className="min-w-0 grow text-muted text-xs">
            {t(`${counted(count, "item")} · estimated`, `${count}টি পণ্য · আনুমানিক`)}
            <b className="block font-display text-ink text-lg tabular-nums">{total}</b>
          </p>
          <button
            type="button"
            aria-label={t("Get quotation", "কোটেশন নিন")}
            onClick={openQuotation}
            className={`${buttonClass("plain")} px-3!`}
          >
            <FileText size={20} aria-hidden="true" />
          </button>
          <BusyButton {...sendButton} disabled={isUserUnknown} className="px-4!">
            {sendTexts[1]}
          </BusyButton>
        </div>
      )}
    </>
  );
}
