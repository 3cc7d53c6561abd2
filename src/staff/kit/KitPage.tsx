/*
 * Gathers samples of the console's controls on one page, with two complete example pages among
 * them. Each example is imported twice, as a component and, through `?raw`, as its own source
 * text, so the code on display is the code that runs above it.
 */
import type { ReactNode } from "react";
import { LookContext } from "../../widgets/look";
import { ExamplePage } from "./ExamplePage";
import pageSource from "./ExamplePage.tsx?raw";
import { ExampleQueue } from "./ExampleQueue";
import queueSource from "./ExampleQueue.tsx?raw";
import { ButtonSamples } from "./samples/ButtonSamples";
import { FormSamples } from "./samples/FormSamples";
import { QueueSamples } from "./samples/QueueSamples";
import { StateSamples } from "./samples/StateSamples";

/** Shows every control of the staff console. Only for development. */
export function KitPage() {
  // The form samples stand outside this `LookContext` provider, so the "staff" look set here
  // doesn't reach them.
  return (
    <main className="min-h-dvh bg-alt">
      <div className="mx-auto max-w-content space-y-8 px-4 py-6 md:px-6">
        <div className="grid gap-3 xl:grid-cols-2">
          <FormSamples />
        </div>
        <LookContext value="staff">
          <Example source={pageSource}>
            <ExamplePage />
          </Example>
          <Example source={queueSource}>
            <ExampleQueue />
          </Example>
          <div className="grid gap-3 md:grid-cols-2 xl:grid-cols-3">
            <ButtonSamples />
            <QueueSamples />
            <StateSamples />
          </div>
        </LookContext>
      </div>
    </main>
  );
}

/**
 * Nothing ties `source` to `children`, so the caller must pass a matching pair. The source is
 * rendered as a text node, so its tags appear as written.
 */
const Example = ({ source, children }: { source: string; children: ReactNode }) => (
  <section className="space-y-8">
    {children}
    <details className="rounded-2xl border border-line bg-white">
      <summary className="min-h-11 px-4 py-3 font-semibold text-sm">
        How the page above is written
      </summary>
      <pre className="overflow-x-auto border-line border-t p-4 text-xs">{source}</pre>
    </details>
  </section>
);
