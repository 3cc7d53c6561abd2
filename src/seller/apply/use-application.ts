import { useEffect, useRef, useState } from "react";
import { useLeaveWarning } from "../../base/use-leave-warning";
import type { SellerApplicationForm } from "../seller-application";
import type { KycDocumentFiles, SellerKycForm } from "../seller-kyc";
import {
  clearApplicationDraft,
  loadApplicationDraft,
  saveApplicationDraft,
} from "./application-draft";
import {
  type Answers,
  APPLICATION_STEPS,
  firstProblem,
  NO_ANSWERS,
  type Problems,
} from "./application-steps";

/** Only shown when the stock is stored at a different address. */
const STOCK_FIELDS = ["stockDistrict", "stockArea", "stockAddress"];

/** Values known from the profile. */
export type Prefill = Pick<SellerKycForm, "phone" | "whatsapp"> & { fullName: string };

const without = (problems: Problems, fields: string[]): Problems =>
  Object.fromEntries(Object.entries(problems).filter(([field]) => !fields.includes(field)));

/**
 * The state of the application form: answers, current step, errors and the draft on the device.
 */
export function useApplication(
  uid: string | null,
  prefill: Prefill | null,
  refused: Answers | null,
) {
  const [draft] = useState(() => {
    const kept = loadApplicationDraft(uid);
    // A draft without a store name only has values from the profile, so the rejected answers are
    // more useful.
    return refused && !kept?.answers.app.storeName ? null : kept;
  });
  const [answers, setAnswers] = useState(draft?.answers ?? refused ?? NO_ANSWERS);
  const [step, setStep] = useState(draft?.step ?? 0);
  const [problems, setProblems] = useState<Problems>({});
  const [isDraftSaved, setIsDraftSaved] = useState(draft !== null);
  const [isTouched, setIsTouched] = useState(draft !== null);
  const [isPrefilled, setIsPrefilled] = useState(false);
  const [isSent, setIsSent] = useState(false);
  const card = useRef<HTMLDivElement>(null);
  // Identity documents are never stored on the device.
  useLeaveWarning(!isSent && Object.values(answers.files).some(Boolean));

  if (!isPrefilled && (prefill?.fullName || prefill?.phone)) {
    const { fullName, phone, whatsapp } = prefill;
    setIsPrefilled(true);
    setAnswers(({ kyc, ...others }) => ({
      ...others,
      kyc: {
        ...kyc,
        legalName: kyc.legalName || fullName,
        phone: kyc.phone || phone,
        whatsapp: kyc.whatsapp || whatsapp,
      },
    }));
  }

  useEffect(() => {
    if (isSent || !isTouched) return;
    // Without a delay: people type and then tap "Sign in" at once.
    if (saveApplicationDraft(uid, answers, step)) setIsDraftSaved(true);
  }, [uid, answers, step, isSent, isTouched]);

  function change(next: (current: Answers) => Answers, ...fields: string[]) {
    setAnswers(next);
    setIsTouched(true);
    setProblems((current) => without(current, fields));
  }

  function show(next: number, found: Problems = {}) {
    setStep(next);
    setProblems(found);
    requestAnimationFrame(() => {
      const wrong = card.current?.querySelector<HTMLElement>("[aria-invalid=true]");
      (wrong ?? card.current)?.scrollIntoView({
        behavior: "smooth",
        block: wrong ? "center" : "start",
      });
      wrong?.focus({ preventScroll: true });
    });
  }

  return {
    answers,
    step,
    problems,
    isDraftSaved,
    isSent,
    card,

    setApp: (part: Partial<SellerApplicationForm>) =>
      change(
        ({ app, ...others }) => ({ ...others, app: { ...app, ...part } }),
        ...Object.keys(part),
      ),
    setKyc: (part: Partial<SellerKycForm>) =>
      change(
        ({ kyc, ...others }) => ({ ...others, kyc: { ...kyc, ...part } }),
        ...Object.keys(part),
        ...(part.stockSameAsBusiness ? STOCK_FIELDS : []),
      ),
    setFiles: (part: Partial<KycDocumentFiles>) =>
      change(
        ({ files, ...others }) => ({ ...others, files: { ...files, ...part } }),
        ...Object.keys(part),
      ),
    toggleCategory: (name: string) =>
      change(
        ({ categories, ...others }) => ({
          ...others,
          categories: categories.includes(name)
            ? categories.filter((other) => other !== name)
            : [...categories, name],
        }),
        "categoriesSummary",
      ),
    setOtherCategory: (otherCategory: string) =>
      change((current) => ({ ...current, otherCategory })),

    /**
     * Opens a step. Earlier steps are always open; later ones only when all steps before them are
     * valid.
     */
    open(next: number) {
      const found = next > step ? firstProblem(answers, next) : null;
      show(found?.step ?? next, found?.problems);
    },
    goOn() {
      const found = APPLICATION_STEPS[step]?.check(answers) ?? {};
      show(Object.keys(found).length > 0 ? step : step + 1, found);
    },
    /** Returns whether everything is valid; otherwise shows the errors. */
    isComplete(): boolean {
      const found = firstProblem(answers, APPLICATION_STEPS.length);
      if (found) show(found.step, found.problems);
      return found === null;
    },
    finish() {
      clearApplicationDraft();
      setIsSent(true);
    },
    startOver() {
      clearApplicationDraft();
      setAnswers(NO_ANSWERS);
      setIsDraftSaved(false);
      setIsTouched(false);
      setIsPrefilled(true);
      show(0);
    },
  };
}

export type ApplicationState = ReturnType<typeof useApplication>;
