import { useLang } from "../../base/lang";
import type { Sentence } from "../../lib/sentence";
import { Problem } from "../../widgets/FormError";
import type { ExtensionConnection } from "./use-extension-connection";

type ConnectOutcomeProps = {
  connection: ExtensionConnection;
  /** Said when the extension stays silent. */
  noAnswer: Sentence;
};

/** Below the button that connects an account: why that has failed, or that it has ended. */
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
