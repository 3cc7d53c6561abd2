/*
 * Displays the service and build settings this app was built with, and lets staff test the
 * connection to Firestore. The two tables come from constants and do not change while the page is
 * open. The test is the one part that reaches a server, and its outcome is held in state beside
 * the button.
 */
import { doc, getDocFromServer } from "firebase/firestore";
import { useState } from "react";
import { CONTACT_INFO, NO_REPLY_EMAIL } from "../../../base/contact-info";
import { hostOf } from "../../../lib/links";
import { attempt } from "../../../lib/result";
import { db } from "../../../platform/handles";
import { FIREBASE_WEB_CONFIG, FUNCTIONS_REGION, WORKER_URL } from "../../../platform/settings";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { DetailRow } from "../../../staff/kit/DetailRow";
import { OutcomeText } from "../../../staff/kit/OutcomeText";

const { projectId, storageBucket, authDomain } = FIREBASE_WEB_CONFIG;

/**
 * The worker appears here by its host alone; the build settings below give its full address.
 */
const SERVICES = [
  ["Firebase Project", projectId],
  ["Region", `${FUNCTIONS_REGION} (Tokyo)`],
  ["Email Provider", `Firebase mail extension, from ${NO_REPLY_EMAIL}`],
  ["Worker URL", hostOf(WORKER_URL)],
  ["Storage Bucket", storageBucket],
  ["Auth Domain", authDomain],
];

/**
 * The labels are the names of environment variables, but the values come from the imported
 * settings, not from the environment directly.
 */
const BUILD_SETTINGS = [
  ["VITE_WORKER_URL", WORKER_URL],
  ["VITE_FIREBASE_PROJECT_ID", projectId],
  ["VITE_SUPPORT_EMAIL", CONTACT_INFO.email],
];

/**
 * Reads from the server and not from the local cache, so being offline counts as a failure. The
 * content is ignored: a missing document still resolves and passes, while a refused read fails.
 * The attempt helper turns a rejection into a result, so the caller needs no catch.
 */
const testConnection = () =>
  attempt(() => getDocFromServer(doc(db, "settings/platformConfig")), {
    tag: "[older settings] connection test failed:",
    fallback: "Connection Failed",
  });

export function InterfacesTab() {
  const [outcome, setOutcome] = useState({ ok: true, text: "" });

  async function test() {
    // Clears the last outcome, so an old "Connection OK" is not on screen while a new test runs.
    setOutcome({ ok: true, text: "" });
    const { ok } = await testConnection();
    setOutcome({ ok, text: ok ? "Connection OK" : "Connection Failed" });
  }

  // Rows of both tables are plain arrays, not tuples, hence the default for a label that the types
  // may consider absent. An empty value shows a dash.
  return (
    <div className="grid grid-cols-1 items-start gap-4 lg:grid-cols-2">
      <AdminCard title="Service Status">
        {SERVICES.map(([label = "", value]) => (
          <DetailRow
            key={label}
            label={label}
            value={
              <span className="wrap-anywhere inline-flex items-center gap-2">
                {value || "—"}
                <span aria-hidden="true" className="size-2 shrink-0 rounded-full bg-success" />
              </span>
            }
          />
        ))}
        <div className="mt-3 flex flex-wrap items-center gap-3">
          <ActionButton onClick={test}>Test Firestore Connection</ActionButton>
          <OutcomeText outcome={outcome} />
        </div>
      </AdminCard>
      <AdminCard title="Environment Info">
        <p className="mt-1 mb-2 text-console-muted">
          Read-only. Update via .env file and redeploy.
        </p>
        {BUILD_SETTINGS.map(([name = "", value]) => (
          <DetailRow
            key={name}
            label={name}
            value={<span className="wrap-anywhere">{value || "—"}</span>}
          />
        ))}
      </AdminCard>
    </div>
  );
}
