import { ArrowLeft } from "lucide-react";
import { Link } from "react-router";
import { consolePaths } from "../../base/paths";

/** Shown above the pages that belong to the inbox. */
export const BackToInbox = () => (
  <Link
    to={consolePaths.inbox}
    className="inline-flex min-h-11 items-center gap-1 justify-self-start font-semibold text-console-muted hover:text-console-heading md:min-h-0"
  >
    <ArrowLeft size={16} aria-hidden="true" />
    Inbox
  </Link>
);
