/*
 * Runs the seller application from the first step to sending. The useApplication hook holds the
 * answers, problems and current step, and the step components read and change them through the
 * form object passed to them. This component adds what belongs to sending: upload progress, the
 * last failure and the busy state. On the last step, submit checks the form, sends the answers and
 * files, and then either finishes the form or shows the reason. Once the form counts as sent, a
 * confirmation replaces everything else.
 */
import type { User } from "firebase/auth";
import {
  Check,
  ClipboardCheck,
  IdCard,
  type LucideIcon,
  MapPin,
  Package,
  Store,
} from "lucide-react";
import { useEffect, useEffectEvent, useState } from "react";
import { useLang } from "../../base/lang";
import { useBusy } from "../../lib/hooks";
import type { Bilingual, Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { FormError } from "../../widgets/FormError";
import { Notice } from "../../widgets/Notice";
import { SignInLink } from "../../widgets/SignInLink";
import { WhenOffline } from "../../widgets/WhenOffline";
import { normalizeMobile } from "../seller-kyc";
import { type KycSubmitProgress, submitV4SellerApplication } from "../submit-application";
import { ApplicationHelpPanel } from "./ApplicationHelpPanel";
import { ApplicationSent } from "./ApplicationSent";
import {
  type Answers,
  APPLICATION_STEPS,
  applicationOf,
  LAST_STEP,
  progressOf,
  type StepKey,
} from "./application-steps";
import { OwnerStep } from "./OwnerStep";
import { ProductsStep } from "./ProductsStep";
import { ReviewStep } from "./ReviewStep";
import { SellerAddressStep } from "./SellerAddressStep";
import { StoreStep } from "./StoreStep";
import { type ApplicationState, type Prefill, useApplication } from "./use-application";

/**
 * The Record type demands an icon for each step key, so a new step won't compile without one.
 */
const ICONS: Record<StepKey, LucideIcon> = {
  store: Store,
  owner: IdCard,
  address: MapPin,
  products: Package,
  review: ClipboardCheck,
};

/**
 * Keyed by the stages that the submit function reports through its callback. A new stage needs its
 * text here in both languages.
 */
const PROGRESS: Record<KycSubmitProgress, Bilingual> = {
  "uploading-nid-front": { en: "Uploading NID (front)…", bn: "NID-র সামনের পাশ পাঠানো হচ্ছে…" },
  "uploading-nid-back": { en: "Uploading NID (back)…", bn: "NID-র পেছনের পাশ পাঠানো হচ্ছে…" },
  "uploading-licence": { en: "Uploading trade licence…", bn: "ট্রেড লাইসেন্স পাঠানো হচ্ছে…" },
  saving: { en: "Sending your application…", bn: "আবেদন পাঠানো হচ্ছে…" },
};

type SellerApplicationWizardProps = {
  /**
   * Null while signed out. The steps can be filled in then, but submit stops without a user.
   */
  user: User | null;
  /** Why the application can't be sent now; empty when it can. */
  lockReason: Sentence;
  /** An application is already waiting for review. */
  isWaiting: boolean;
  /**
   * Starting values that are handed on to useApplication, as are the refused answers below.
   */
  prefill: Prefill | null;
  /** The answers of a rejected application. */
  refused: Answers | null;
};

/** The application in five steps. Use a different key for each user. */
export function SellerApplicationWizard({
  user,
  lockReason,
  isWaiting,
  prefill,
  refused,
}: SellerApplicationWizardProps) {
  const form = useApplication(user?.uid ?? null, prefill, refused);
  const { t, say } = useLang();
  // Null when nothing is being sent, which also hides the status line.
  const [progress, setProgress] = useState<KycSubmitProgress | null>(null);
  // An empty string means no failure. The check for an application that arrived after all relies
  // on this.
  const [failure, setFailure] = useState<Sentence>("");
  const { busy, run } = useBusy();
  const { answers, problems } = form;
  const { phone } = answers.kyc;
  // The answer was lost, but the application was stored.
  const hasArrived = failure !== "" && isWaiting;
  // The effect event calls the latest finish without making it a dependency. Listed as one, a
  // finish function that is new on each render would run the effect again and again.
  const finishArrived = useEffectEvent(form.finish);
  // Runs when a failed attempt turns out to be waiting for review. The seller then gets the normal
  // ending instead of an error that invites a second try.
  useEffect(() => {
    if (hasArrived) finishArrived();
  }, [hasArrived]);
  // This return has to stay below all the hooks, because React needs the same hooks in the same
  // order on each render.
  if (form.isSent) return <ApplicationSent phone={normalizeMobile(phone) ?? phone} />;

  const submit = () =>
    run(async () => {
      // A signed-out user or an incomplete form ends the attempt before anything is uploaded. The
      // check also tells TypeScript that user isn't null below.
      if (!user || !form.isComplete()) return;
      // The old message goes before the new attempt, so it can't be taken for the new result.
      setFailure("");
      const { kyc, files } = answers;
      // The setter itself is the progress callback, so each reported stage shows up in the status
      // line.
      const result = await submitV4SellerApplication(
        user,
        applicationOf(answers),
        kyc,
        files,
        setProgress,
      );
      // Cleared for both outcomes, or "Sending your application…" would stay next to an error.
      setProgress(null);
      if (result.ok) form.finish();
      else setFailure(result.reason);
    });

  // An index outside the list falls back to the first step, so there is something to draw.
  const step = APPLICATION_STEPS[form.step] ?? APPLICATION_STEPS[0];
  // Steps count from 0 inside and from 1 on screen: with five steps, index 1 reads "Step 2 of 5".
  const position = t(
    `Step ${form.step + 1} of ${APPLICATION_STEPS.length}`,
    `ধাপ ${form.step + 1}/${APPLICATION_STEPS.length}`,
  );
  // Counts keys, not values, so a solved problem must be removed from the object; a key left with
  // undefined would still count. With 1 the message says "the highlighted field", with 3 "the 3
  // highlighted fields".
  const wrong = Object.keys(problems).length;
  // The reason for a lock is hidden while sending, since it may change under way, but it keeps the
  // submit button disabled whenever it is set. Continue gives way to Submit at LAST_STEP, and Back
  // is absent on the first step.
  return (
    <div className="grid gap-5 lg:grid-cols-[minmax(0,1fr)_18rem]">
      <div
        ref={form.card}
        className="min-w-0 scroll-mt-36 rounded-card border border-line p-4 max-md:scroll-mt-20 md:p-6"
      >
        <Progress percent={progressOf(answers)}>
          {form.isDraftSaved ? t("Draft saved on this device", "এই ডিভাইসে সেভ আছে") : position}
        </Progress>
        <StepTabs form={form} />
        {wrong > 0 && (
          <div className="mt-4">
            <FormError
              text={{
                en: `Please fix ${wrong === 1 ? "the highlighted field" : `the ${wrong} highlighted fields`} to continue.`,
                bn: `পরের ধাপে যেতে লাল দাগের ${wrong}টি ঘর ঠিক করুন।`,
              }}
            />
          </div>
        )}
        <h3 className="mt-5 text-lg">{say(step.heading)}</h3>
        <p className="text-muted text-sm">{say(step.text)}</p>
        {/* Prevents changes while the application is being sent. */}
        <fieldset disabled={busy} className="mt-5 grid min-w-0 gap-5">
          {step.key === "store" && <StoreStep form={form} />}
          {step.key === "owner" && <OwnerStep form={form} isSignedIn={user !== null} />}
          {step.key === "address" && <SellerAddressStep form={form} />}
          {step.key === "products" && <ProductsStep form={form} />}
          {step.key === "review" && <ReviewStep form={form} />}
        </fieldset>
        {step.key === "review" && (
          <div className="grid gap-3">
            {lockReason && !busy && (
              <Notice tone="info">
                {say(lockReason)}{" "}
                {!user && (
                  <SignInLink className="font-semibold underline hover:no-underline">
                    {t("Sign in", "সাইন ইন করুন")}
                  </SignInLink>
                )}
              </Notice>
            )}
            <FormError text={failure} />
            {progress && (
              <p role="status" className="text-muted text-sm">
                {say(PROGRESS[progress])}
              </p>
            )}
            {busy && <WhenOffline />}
          </div>
        )}
        <div className="mt-6 flex flex-wrap items-center justify-between gap-3 border-line border-t pt-4">
          {form.step > 0 && (
            <button
              type="button"
              disabled={busy}
              onClick={() => form.open(form.step - 1)}
              className={buttonClass("plain")}
            >
              {t("Back", "আগের ধাপ")}
            </button>
          )}
          <p className="text-muted text-sm max-sm:order-last max-sm:w-full max-sm:text-center">
            {position} · {say(step.label)}
          </p>
          {form.step < LAST_STEP ? (
            <button type="button" onClick={form.goOn} className={buttonClass("shop")}>
              {t("Continue", "পরের ধাপ")}
            </button>
          ) : (
            <BusyButton
              busy={busy}
              busyText={t("Submitting…", "পাঠানো হচ্ছে…")}
              disabled={Boolean(lockReason)}
              color="shop"
              onClick={submit}
            >
              {t("Submit application", "আবেদন পাঠান")}
            </BusyButton>
          )}
        </div>
      </div>
      <ApplicationHelpPanel
        step={step.key}
        answers={answers}
        isDraftSaved={form.isDraftSaved}
        onStartOver={form.startOver}
      />
    </div>
  );
}

/**
 * Expects a percentage from 0 to 100. The bar is drawn at least 3% wide, so 0 still shows a sliver
 * and 40 gives 40%, while the text and aria-valuenow keep the real number.
 */
function Progress({ percent, children }: { percent: number; children: string }) {
  const { t } = useLang();
  return (
    <>
      <div className="flex justify-between gap-3 text-sm">
        <span className="font-semibold tabular-nums">
          {t(`${percent}% complete`, `${percent}% হয়েছে`)}
        </span>
        <span className="text-muted">{children}</span>
      </div>
      <div
        role="progressbar"
        aria-label={t("Application progress", "আবেদন কতটা হয়েছে")}
        aria-valuenow={percent}
        aria-valuemin={0}
        aria-valuemax={100}
        className="mt-2 h-1.5 overflow-hidden rounded-full bg-image-surface"
      >
        <div
          className="h-full rounded-full bg-shop transition-[width]"
          style={{ width: `${Math.max(3, percent)}%` }}
        />
      </div>
    </>
  );
}

function StepTabs({ form }: { form: ApplicationState }) {
  const { say } = useLang();
  // The grid has five fixed columns, so a sixth step would wrap onto a second row unless the class
  // changes too.
  return (
    <ol className="mt-4 grid grid-cols-5 gap-1">
      {APPLICATION_STEPS.map(({ key, label }, at) => {
        // The check mark follows position, not correctness: with index 2 open, tabs 0 and 1 show
        // it and the others keep their own icons.
        const Icon = at < form.step ? Check : ICONS[key];
        // Small screens hide the written label, so aria-label keeps a name on the button. The
        // highlight is styled from aria-current, and removing that attribute would remove the
        // highlight as well.
        return (
          <li key={key} className="min-w-0">
            <button
              type="button"
              aria-label={say(label)}
              aria-current={at === form.step ? "step" : undefined}
              onClick={() => form.open(at)}
              className="group flex min-h-11 w-full flex-col items-center gap-1 rounded-card py-1.5 text-muted hover:bg-alt aria-[current=step]:text-ink"
            >
              <span
                className={`flex size-9 items-center justify-center rounded-full border border-line group-aria-[current=step]:border-shop group-aria-[current=step]:bg-shop ${at < form.step ? "bg-success-tint text-success" : ""}`}
              >
                <Icon size={18} aria-hidden="true" />
              </span>
              <span className="font-semibold text-xs max-sm:hidden">{say(label)}</span>
            </button>
          </li>
        );
      })}
    </ol>
  );
}
