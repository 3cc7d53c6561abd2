import type { ServiceState } from "../../src/staff/operations";
import type { Store } from "../store";
import { emailProblem } from "./email";
import { exchangeRateProblem } from "./exchange-rate";
import { facebookReviewsProblem } from "./facebook-reviews";
import { metaProblem } from "./meta";
import { pushProblem } from "./push";

/** Outside services, with what the owners have to mend. */
export const serviceStates = (store: Store, now: number): ServiceState[] => [
  { name: "Market rate of the Yen", problem: exchangeRateProblem(store, now) },
  { name: "E-mail", problem: emailProblem(store, now) },
  { name: "Push messages", problem: pushProblem() },
  { name: "Messenger and Instagram", problem: metaProblem(store, "messenger") },
  { name: "WhatsApp", problem: metaProblem(store, "whatsapp") },
  { name: "Reviews on Facebook", problem: facebookReviewsProblem(store) },
];
