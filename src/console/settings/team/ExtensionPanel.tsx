/*
 * A card that explains how to install the browser extension, with its download and the link to
 * sign in.
 */
import { consolePaths } from "../../../base/paths";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { PackageLink } from "../extension/PackageLink";

/**
 * The order class takes effect only if the parent lays out its children as flex or grid. It moves
 * the card for the eye alone: keyboard focus still follows the markup. The sign-in link opens a
 * new tab, so the team page stays where it was.
 */
export function ExtensionPanel() {
  return (
    // No phone can install it: there the team itself comes first.
    <AdminCard className="p-4 max-md:order-last">
      <h2 className="text-base text-console-heading">“Send to Zemora” browser extension</h2>
      <p className="mt-1 max-w-prose text-console-muted">
        Any active team member can install it and sign in with their own Zemora admin account —
        submissions are tagged to them in the activity log. Download → unzip →{" "}
        <code>chrome://extensions</code> → Developer mode → Load unpacked. Full steps are in the
        zip’s README.
      </p>
      <div className="mt-3 flex flex-wrap items-center gap-2">
        <PackageLink className={BUTTON_SECONDARY_CLASS}>Download .zip</PackageLink>
        <a
          href={consolePaths.extensionAuth}
          target="_blank"
          rel="noopener"
          className={BUTTON_SECONDARY_CLASS}
        >
          Connect / sign in
        </a>
      </div>
    </AdminCard>
  );
}
