/*
 * Lists the business enquiries as cards and carries out what staff choose on them. Status changes
 * and account creation go to the server-side actions as results, and a failed one puts its reason
 * in the message above the list. A created account is reported to the parent, which is then asked
 * to open it. The records themselves come from the parent and are not changed here.
 */
import { Inbox } from "lucide-react";
import { useState } from "react";
import type { Result } from "../../../lib/result";
import type { Sentence } from "../../../lib/sentence";
import { PRODUCT_DOMAIN } from "../../../platform/settings";
import {
  createAccountFromEnquiry,
  setEnquiryStatus,
} from "../../../quotation/business/change-business";
import { type BusinessEnquiry, enquirerName } from "../../../quotation/business/enquiry";
import { CardList } from "../../../staff/kit/CardList";
import { FormError } from "../../../widgets/FormError";
import { DeskEmpty } from "./DeskEmpty";
import type { DeskChoices } from "./desk-choices";
import type { DeskRecords } from "./desk-figures";
import { EnquiryCard } from "./EnquiryCard";

type EnquiriesTabProps = Omit<DeskRecords, "orders"> & {
  onOpen: (choices: Partial<DeskChoices>) => void;
  onDone: (message: string) => void;
};

export function EnquiriesTab({ enquiries, accounts, now, onOpen, onDone }: EnquiriesTabProps) {
  // Stays above the early return for an empty list, because React hooks must run in the same order
  // on every render.
  const [problem, setProblem] = useState<Sentence>("");
  if (enquiries.length === 0) {
    return (
      <DeskEmpty
        Icon={Inbox}
        title="No B2B enquiries yet"
        text={`Enquiries from ${PRODUCT_DOMAIN}/b2b land here, and you get a push alert for each one.`}
      />
    );
  }

  // A success passes an empty text, so the reason of an earlier failure disappears.
  const say = (answer: Result<unknown>) => setProblem(answer.ok ? "" : answer.reason);

  // A failure stops before the parent hears anything. On success the answer's data is the id that
  // opens the new account, so staff can go straight on to its terms.
  async function makeAccount(enquiry: BusinessEnquiry) {
    const answer = await createAccountFromEnquiry(enquiry);
    if (!answer.ok) return say(answer);
    onDone(`Account created for ${enquirerName(enquiry)}. Set its terms now.`);
    onOpen({ account: answer.data });
  }

  return (
    <div className="grid gap-3 lg:gap-0">
      <FormError text={problem} />
      <CardList
        rows={enquiries}
        rowKey={({ id }) => id}
        card={(enquiry) => (
          <EnquiryCard
            enquiry={enquiry}
            now={now}
            hasAccount={accounts.some(({ id }) => id === enquiry.accountId)}
            onStatus={async (status) => say(await setEnquiryStatus(enquiry.id, status))}
            onMakeAccount={() => makeAccount(enquiry)}
            onOpenAccount={() => onOpen({ account: enquiry.accountId })}
          />
        )}
      />
    </div>
  );
}
