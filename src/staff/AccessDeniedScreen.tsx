/** Where the staff console sends everyone who isn't staff. */
export function AccessDeniedScreen() {
  return (
    <main className="flex min-h-dvh flex-col items-center justify-center gap-4 bg-black px-6 text-center text-white">
      <h1 className="text-xl text-teal-light">Access Denied</h1>
      <p>This page is for administrators only.</p>
      <button
        type="button"
        onClick={() => location.assign("/")}
        className="min-h-11 rounded-card bg-white px-5 font-semibold text-black"
      >
        Return to Home
      </button>
    </main>
  );
}
