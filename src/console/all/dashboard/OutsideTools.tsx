/*
 * Links to the web consoles of outside services and states how many seller stores are live. The
 * list of tools is built once, when the module loads, so a changed setting shows only after a
 * reload.
 */
import { ExternalLink as Mark } from "lucide-react";
import { FIREBASE_WEB_CONFIG, IS_LOCAL, setting } from "../../../platform/settings";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { DashboardPanel } from "./DashboardPanel";

/**
 * A local run links to the console's start page, any other to the overview of the configured
 * project.
 */
const PROJECT = IS_LOCAL ? "" : `/project/${FIREBASE_WEB_CONFIG.projectId}/overview`;

/**
 * The filter at the end drops tools without an address, so no row leads nowhere. The automations
 * have no fallback address, so they appear only where their setting is filled in.
 */
const TOOLS = [
  { label: "Firebase console", url: `https://console.firebase.google.com${PROJECT}` },
  { label: "Cloudflare Pages", url: setting("HOSTING_CONSOLE_URL", "https://dash.cloudflare.com") },
  { label: "n8n automations", url: setting("AUTOMATIONS_URL") },
  {
    label: "Meta inbox",
    url: setting("SOCIAL_INBOX_URL", "https://business.facebook.com/latest/inbox"),
  },
].filter(({ url }) => url);

export const OutsideTools = ({ liveSellers }: { liveSellers: number }) => (
  <DashboardPanel title="Outside tools">
    <ul className="grid gap-2">
      {TOOLS.map(({ label, url }) => (
        <li key={label}>
          <ExternalLink
            href={url}
            className="flex min-h-11 items-center justify-between rounded-card border border-white/10 px-3 text-sm hover:bg-console-hover"
          >
            {label}
            <Mark size={14} aria-hidden="true" className="text-white/60" />
          </ExternalLink>
        </li>
      ))}
    </ul>
    <p className="mt-3 text-sm text-white/70">
      <b className="text-white">{liveSellers}</b> live seller store{liveSellers === 1 ? "" : "s"}
    </p>
  </DashboardPanel>
);
