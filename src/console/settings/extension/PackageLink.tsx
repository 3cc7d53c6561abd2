import { useEffect, useState } from "react";

const PACKAGE = "/zemora-extension.zip";

/**
 * The package is deployed separately. While it is missing, its address returns a page instead.
 */
function useIsMissing(): boolean {
  const [isMissing, setIsMissing] = useState(false);
  useEffect(() => {
    let isCurrent = true;
    fetch(PACKAGE, { method: "HEAD" }).then(
      ({ ok, headers }) => {
        const isPage = headers.get("Content-Type")?.startsWith("text/html") ?? false;
        if (isCurrent) setIsMissing(!ok || isPage);
      },
      () => {},
    );
    return () => {
      isCurrent = false;
    };
  }, []);
  return isMissing;
}

/** Downloads the extension's package, or says that it is missing. */
export function PackageLink({ className, children }: { className: string; children: string }) {
  if (useIsMissing()) {
    return <p className="text-warning">The .zip is not on this server yet.</p>;
  }
  return (
    <a href={PACKAGE} download className={className}>
      {children}
    </a>
  );
}
