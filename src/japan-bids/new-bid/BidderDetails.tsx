/*
 * Renders the part of the bid form that depends on who is looking: contact fields and a note for a
 * signed-in customer, a sign-in prompt for a visitor. Both share one section element, whose id
 * lets SendBid scroll to it. Values come in as props and edits go out through callbacks, so the
 * page keeps all the state. The prompt also writes the lot's link to session storage, where
 * ZemBidPage picks it up on the next visit.
 */
import { type ReactNode, useEffect } from "react";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { sessionStore } from "../../lib/browser-storage";
import type { ContactProblems, ContactValues } from "../../proxy/contact-fields";
import { RequiredContactFields } from "../../proxy/RequiredContactFields";
import { buttonClass } from "../../widgets/button-class";
import { SignInLink } from "../../widgets/SignInLink";
import { TextField } from "../../widgets/TextField";

/**
 * Both variants below put this id on their section, so only one of them may be on the page at a
 * time; SendBid looks the element up by it.
 */
export const CONTACT_ID = "zembid-contact";

/** The storage key of the link that a visitor entered before signing in. */
export const PENDING_LINK_KEY = "zembid.pendingLink";

const LONGEST_NOTE = 500;

const Section = ({ children }: { children: ReactNode }) => {
  const { t } = useLang();
  return (
    <section
      id={CONTACT_ID}
      aria-label={t("Delivery details", "ডেলিভারির তথ্য")}
      className="rounded-card border border-line p-4 md:p-5"
    >
      {children}
    </section>
  );
};

type BidderDetailsProps = {
  contact: ContactValues;
  /**
   * Gets just the changed fields. The page merges them over the earlier edits, so a call must not
   * be taken for the full set.
   */
  onContact: (change: Partial<ContactValues>) => void;
  problems: ContactProblems;
  showErrors: boolean;
  note: string;
  onNote: (note: string) => void;
};

/** The delivery address, and a note to Zemora. */
export function BidderDetails({
  contact,
  onContact,
  problems,
  showErrors,
  note,
  onNote,
}: BidderDetailsProps) {
  const { t } = useLang();
  return (
    <Section>
      <h2 className="mb-4 text-base">
        {t("Your details", "আপনার তথ্য")}{" "}
        <span className="font-body font-normal text-muted text-sm">
          {t("— all required", "— সবগুলো লাগবে")}
        </span>
      </h2>
      <div className="grid gap-4">
        <RequiredContactFields
          idPrefix="zembid"
          values={contact}
          onChange={onContact}
          problems={problems}
          showErrors={showErrors}
        />
        <TextField
          label={t("Note for Zemora (optional)", "Zemora-এর জন্য নোট (ঐচ্ছিক)")}
          maxLength={LONGEST_NOTE}
          value={note}
          onChange={onNote}
        />
      </div>
    </Section>
  );
}

/** Asks a visitor to sign in, and keeps the entered link. */
export function SignInToBid({ link }: { link: string }) {
  const { t } = useLang();
  // Runs again when the link changes, so storage holds the link of the lot shown last, not of the
  // first one.
  useEffect(() => {
    sessionStore.set(PENDING_LINK_KEY, link);
  }, [link]);
  return (
    <Section>
      <p className="mb-4">
        {t(
          "Sign in to bid — your bids, deposit and delivery are then saved in your account.",
          "বিড করতে সাইন ইন করুন — আপনার বিড, ডিপোজিট আর ডেলিভারির তথ্য অ্যাকাউন্টে থাকবে।",
        )}
      </p>
      <SignInLink to={auctionPaths.japan} className={buttonClass()}>
        {t("Sign in or create an account", "সাইন ইন / অ্যাকাউন্ট খুলুন")}
      </SignInLink>
    </Section>
  );
}
