/** Centred in the available space. */
export function LoadingRing({ className = "py-16" }: { className?: string }) {
  return (
    <div role="status" aria-label="Loading" className={`flex justify-center ${className}`}>
      <span className="size-8 animate-spin rounded-full border-3 border-current border-r-transparent" />
    </div>
  );
}

/** Shown while the console's scripts load. */
export const ConsoleLoading = () => (
  <LoadingRing className="min-h-dvh items-center bg-console text-white" />
);
