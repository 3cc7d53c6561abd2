/** Turns in the middle of the room that it is given. */
export function LoadingRing({ className = "py-16" }: { className?: string }) {
  return (
    <div role="status" aria-label="Loading" className={`flex justify-center ${className}`}>
      <span className="size-8 animate-spin rounded-full border-3 border-current border-r-transparent" />
    </div>
  );
}

/** While the whole console is still to come. */
export const ConsoleLoading = () => (
  <LoadingRing className="min-h-dvh items-center bg-console text-white" />
);
