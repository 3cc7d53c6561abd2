import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { useConsoleWork } from "../../frame/console-work";
import { DashboardPanel } from "./DashboardPanel";

/** Shown to members without access to the marketplace's figures. */
export const YourPages = () => (
  <DashboardPanel title="Your pages">
    <ul className="grid gap-2 sm:grid-cols-2">
      {useConsoleWork()
        .pages.filter(({ path }) => path !== consolePaths.home)
        .map(({ path, label, icon: Icon }) => (
          <li key={path}>
            <Link
              to={path}
              className="flex min-h-11 items-center gap-3 rounded-card border border-white/10 px-3 text-sm hover:bg-console-hover"
            >
              <Icon size={18} aria-hidden="true" className="text-white/60" />
              {label}
            </Link>
          </li>
        ))}
    </ul>
  </DashboardPanel>
);
