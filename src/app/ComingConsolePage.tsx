import { AdminFrame } from "../staff/kit/AdminFrame";

/** Stands in the staff console at the address of every page that is still to be built. */
export const ComingConsolePage = () => (
  <AdminFrame title="Coming soon">
    <div className="rounded-2xl border border-line bg-white px-4 py-16 text-center">
      <h1 className="text-console-heading text-lg">This page is coming soon</h1>
      <p className="mt-2 text-console-muted">We are still building it.</p>
    </div>
  </AdminFrame>
);
