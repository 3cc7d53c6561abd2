import { useEffect } from "react";
import { BackButton } from "./BackButton";
import { OfflineScreen } from "./OfflineScreen";
import { PullToRefresh } from "./PullToRefresh";

/** Adds the behaviour of an app when the site runs inside the phone app. */
export function NativeAppShell() {
  useEffect(() => {
    const page = document.documentElement.classList;
    page.add("zm-app");
    return () => page.remove("zm-app");
  }, []);

  return (
    <>
      <BackButton />
      <PullToRefresh />
      <OfflineScreen />
    </>
  );
}
