/*
 * Checks an enquiry form, turns it into a consultation request and stores that in Firestore. A
 * problem with the form is returned before anything is written, and a failed write comes back as a
 * Result with a message in two languages.
 */
import { collection, serverTimestamp } from "firebase/firestore";
import { attempt, type Result, refuse } from "../../lib/result";
import { auth, db } from "../../platform/handles";
import { addNow } from "../../platform/write-now";
import { consultRequestOf, type EnquiryForm, enquiryProblem } from "./enquiry-form";

/** Sends an enquiry to the business desk. Works without an account. */
export async function submitBusinessEnquiry(form: EnquiryForm): Promise<Result> {
  const problem = enquiryProblem(form);
  if (problem) return refuse(problem);
  // A visitor who isn't signed in has no uid, so the request is stored under "guest".
  const request = consultRequestOf(form, auth.currentUser?.uid ?? "guest");
  return attempt(
    async () => {
      await addNow(collection(db, "consultRequests"), { ...request, createdAt: serverTimestamp() });
    },
    {
      tag: "[b2b] the enquiry could not be sent:",
      fallback: {
        en: "Sorry — your enquiry could not be sent. Please try again, or message us on WhatsApp.",
        bn: "দুঃখিত, পাঠানো যায়নি। আবার চেষ্টা করুন, অথবা WhatsApp-এ মেসেজ দিন।",
      },
    },
  );
}
