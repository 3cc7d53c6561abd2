/*
 * Holds the English privacy policy as a list of sections, each with an id for links, a heading and
 * a body in JSX. The wording is fixed except for two values taken from elsewhere: the operator's
 * email address and the number of days within which data is deleted. The contact section leaves
 * its details to PrivacyContact, which is told to use English. The list is built once, when the
 * module loads, and keeps no state.
 */
import { OPERATOR_DETAILS } from "../../platform/operator";
import { FIGURES } from "../pages/figures";
import { LegalLink } from "./LegalLink";
import type { LegalText } from "./LegalSections";
import { PrivacyContact } from "./PrivacyContact";

/**
 * May be empty. The section on deleting data then leaves out the words "or write to" together with
 * the mail link, and its sentence ends after "in any of these chats". The full stop stands outside
 * the condition, so the sentence is closed in both cases.
 */
const { email } = OPERATOR_DETAILS;

/**
 * The sections are listed in reading order, and the numbers in their titles are typed by hand, so
 * inserting or moving one means renumbering those after it. The ids are part of public addresses:
 * opening the privacy page with the hash "data-deletion" is expected to show it in English and to
 * scroll back to that section when the reader returns to English. Renaming that id would break
 * both.
 */
export const PRIVACY_ENGLISH: LegalText[] = [
  {
    id: "collection",
    title: "1. Information Collection",
    body: (
      <>
        <p>
          Zemora (“we”) collects your name, email address, phone number and delivery address, and
          the records of your orders and payments. From sellers we also collect identity and
          business documents and the account that we pay their earnings to.
        </p>
        <p>
          We use this information only to process and deliver orders, to handle payments, returns
          and refunds, to verify sellers, to prevent fraud and to help you when you ask. You can see
          and change your details in your account at any time.
        </p>
      </>
    ),
  },
  {
    id: "documents",
    title: "2. ID Documents and Order Details",
    body: (
      <>
        <p>
          Sellers' identity and business documents are strictly confidential. Only the staff who
          review applications can see them, and we share them with others only where the law
          requires it.
        </p>
        <p>
          Buyers and sellers never see each other's phone number or home address. A seller or a
          courier gets only what is needed for the delivery.
        </p>
      </>
    ),
  },
  {
    id: "storage",
    title: "3. Data Storage",
    body: <p>Your data is stored on secure servers of Google Cloud Platform (Firebase).</p>,
  },
  {
    id: "messages",
    title: "4. Messages on Messenger, Instagram, WhatsApp and the website chat",
    body: (
      <>
        <p>
          What you send us on Facebook Messenger, Instagram, WhatsApp or the website chat is
          received and stored in our staff inbox: your text, photos and voice notes, your identifier
          on that platform and, where the platform shares it, your name. We use it only to answer
          you, to prepare quotations and orders that you ask for, to send you updates on your
          orders, and to follow up when you have asked us to.
        </p>
        <p>
          The text of a message may be sent to an AI service provider that proposes an answer. On
          Messenger, Instagram and WhatsApp a member of our team sends every reply. In the website
          chat our assistant Zemu, an AI and not a person, may answer by itself, also with
          quotations from our price system. Whatever the AI writes about payments or refunds is
          reviewed by a member of our team before it goes out. We never sell your messages or use
          them for advertising.
        </p>
        <p>
          If you mention a date that matters to you, such as a birthday or a family occasion, we may
          save it in your customer profile with a short note, so that we can send you a short
          greeting on that day. We never use it for advertising. You can ask us in any chat to
          remove the date or to stop the greetings.
        </p>
        <p>
          Photos that you add to a review may be shown on the site, together with the item and your
          first name.
        </p>
      </>
    ),
  },
  {
    id: "data-deletion",
    title: "5. Deleting your data",
    body: (
      <>
        <p>
          To have your data deleted, send us “delete my data” in any of these chats
          {email && (
            <>
              , or write to <LegalLink to={`mailto:${email}`}>{email}</LegalLink>
            </>
          )}
          . Once we have confirmed that it is you, we delete your messages, your profile and your
          personal data within {FIGURES.contact.dataDeletionDays} days and tell you when it is done.
          We keep only the records that the law requires us to keep, such as those of payments.
        </p>
        <p>Replying “STOP” ends only the follow-up messages.</p>
      </>
    ),
  },
  {
    id: "contact",
    title: "6. Contact Information",
    body: <PrivacyContact operator="Business operator" lang="en" />,
  },
];
