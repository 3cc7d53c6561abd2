/*
 * Collects the courier's login in local state, sends it to the server and shows only whether a
 * login is stored. The parent owns the busy flag and passes in `run`, so that saving here can
 * block key making in the other card. After a successful save the form is emptied and `onSaved`
 * fetches the new status, which `LoginStatus` then shows.
 */
import { useState } from "react";
import { DONE, type Result } from "../../../lib/result";
import { formatDateTime } from "../../../lib/time-text";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { Pill } from "../../../staff/kit/Pill";
import { GREEN, GREY } from "../../../staff/kit/pill-colors";
import type { PathaoLogin, SecretsStatus } from "../../../staff/operations";
import { savePathaoLogin } from "../../../staff/stored-settings";
import { BusyButton } from "../../../widgets/BusyButton";
import { Checkbox } from "../../../widgets/Checkbox";
import { Problem } from "../../../widgets/FormError";
import { TextField } from "../../../widgets/TextField";
import { SettingsCard } from "./SettingsCard";

/**
 * Both the starting value and what the form returns to after a save.
 */
const NO_LOGIN: PathaoLogin = {
  clientId: "",
  clientSecret: "",
  username: "",
  password: "",
  storeId: "",
  sandbox: false,
};

/** Browsers ignore autoComplete="off" in password fields. */
const OPEN = { type: "text", autoComplete: "off" };
/**
 * "new-password" asks the browser not to fill in a password it has stored, which could otherwise
 * be saved as the courier's.
 */
const HIDDEN = { type: "password", autoComplete: "new-password" };

/**
 * `as const` keeps the names as literal types, so `login[name]` is checked against `PathaoLogin`.
 * The order here is the order on the screen.
 */
const FIELDS = [
  { name: "clientId", label: "Client ID", ...OPEN },
  { name: "clientSecret", label: "Client secret", ...HIDDEN },
  { name: "username", label: "Merchant email", ...OPEN },
  { name: "password", label: "Merchant password", ...HIDDEN },
  { name: "storeId", label: "Store ID", ...OPEN },
] as const;

type PathaoCardProps = {
  status: SecretsStatus["pathao"];
  busy: boolean;
  /** True while another action runs. */
  disabled: boolean;
  /**
   * Wraps the save, so that `busy` covers all of it.
   */
  run: (action: () => Promise<void>) => Promise<void>;
  onSaved: () => Promise<void>;
};

/** Saves the courier's login on the server, which never returns it. */
export function PathaoCard({ status, busy, disabled, run, onSaved }: PathaoCardProps) {
  const [login, setLogin] = useState(NO_LOGIN);
  const [result, setResult] = useState<Result | null>(null);
  // The store ID may stay empty. In the other fields spaces alone count as empty, so "  " keeps
  // the button disabled.
  const isComplete = FIELDS.every(({ name }) => name === "storeId" || login[name].trim() !== "");

  const save = () =>
    run(async () => {
      setResult(null);
      const saved = await savePathaoLogin(login);
      // On failure the typed login stays in the form, so the owner can correct it and try again.
      if (!saved.ok) return setResult(saved);
      // Emptied only after the server has accepted it, so the secrets don't stay on the screen.
      setLogin(NO_LOGIN);
      setResult(DONE);
      // Awaited inside `run`, so the button stays busy until the new status has been read.
      await onSaved();
    });

  return (
    <SettingsCard
      title="Pathao courier"
      text="From the Pathao merchant panel → Developer API. Saved on the server only; nobody can read it back. Used for automatic delivery booking (coming next)."
    >
      <LoginStatus {...status} />
      <form
        onSubmit={(event) => {
          // Without this the browser would submit the form itself and reload the page.
          event.preventDefault();
          save();
        }}
      >
        <div className="grid gap-3 sm:grid-cols-2">
          {FIELDS.map(({ name, label, ...input }) => (
            <TextField
              key={name}
              {...input}
              aria-label={label}
              placeholder={label}
              value={login[name]}
              onChange={(text) => setLogin({ ...login, [name]: text })}
            />
          ))}
        </div>
        <Checkbox
          checked={login.sandbox}
          onChange={(isTicked) => setLogin({ ...login, sandbox: isTicked })}
        >
          Test mode (sandbox)
        </Checkbox>
        <div className="flex flex-wrap items-center gap-3">
          <BusyButton
            type="submit"
            busy={busy}
            disabled={disabled || !isComplete}
            look={BUTTON_PRIMARY_CLASS}
          >
            Save Pathao login
          </BusyButton>
          {result?.ok && (
            <p role="status" className="font-medium text-success">
              Saved.
            </p>
          )}
          {result?.ok === false && <Problem text={result.reason} />}
        </div>
      </form>
    </SettingsCard>
  );
}

/**
 * An empty store ID shows as a dash, and a time of zero is left out. Without a stored login the
 * other values are ignored.
 */
const LoginStatus = ({ set, storeId, sandbox, updatedAtMs }: SecretsStatus["pathao"]) => (
  <p className="mb-3 wrap-anywhere">
    Status:{" "}
    {set ? (
      <>
        <Pill label="Saved" {...GREEN} /> store {storeId || "—"}
        {sandbox && " · test mode"}
        {updatedAtMs > 0 && ` · ${formatDateTime(updatedAtMs)}`}
      </>
    ) : (
      <Pill label="Not set up" {...GREY} />
    )}
  </p>
);
