import { useEffect, useState } from "react";

const PACKAGE = "/zemora-extension.zip";

/** Whoever runs the site puts the extension's package beside it; until then a page answers there. */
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

/** Loads the extension's package; says so where there is none. */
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
