import { useLang } from "../../base/lang";
import type { Sentence } from "../../lib/sentence";
import { Problem } from "../../widgets/FormError";
import type { ExtensionConnection } from "./use-extension-connection";

type ConnectOutcomeProps = {
  connection: ExtensionConnection;
  /** Shown when the extension doesn't answer. */
  noAnswer: Sentence;
};

/** The error or success message below the button that connects an extension. */
export function ConnectOutcome({ connection: { step, error }, noAnswer }: ConnectOutcomeProps) {
  const { t } = useLang();
  return (
    <>
      {step === "failed" && <Problem text={error || noAnswer} className="mt-3" />}
      {step === "disconnected" && (
        <p role="status" className="mt-3 text-sm">
          {t(
            "Disconnected. The extension no longer uses any account.",
            "সংযোগ বন্ধ হয়েছে। এক্সটেনশনটি এখন কোনো অ্যাকাউন্ট ব্যবহার করছে না।",
          )}
        </p>
      )}
    </>
  );
}
