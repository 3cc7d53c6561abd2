import { Problem } from "../../widgets/FormError";
import type { ExtensionConnection } from "./use-extension-connection";

type ConnectOutcomeProps = {
  connection: ExtensionConnection;
  /** Said when the extension stays silent. */
  noAnswer: string;
};

/** Below the button that connects an account: why that has failed, or that it has ended. */
export const ConnectOutcome = ({ connection: { step, error }, noAnswer }: ConnectOutcomeProps) => (
  <>
    {step === "failed" && <Problem text={error || noAnswer} className="mt-3" />}
    {step === "disconnected" && (
      <p role="status" className="mt-3 text-sm">
        Disconnected. The extension no longer uses any account.
      </p>
    )}
  </>
);
