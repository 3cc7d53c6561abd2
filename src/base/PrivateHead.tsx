import { useSuppressAmbientRobotsMeta } from "./use-suppress-ambient-robots-meta";

/** Head of a page that search engines are to leave alone; the title is shown as it is. */
export function PrivateHead({ title, description }: { title: string; description?: string }) {
  useSuppressAmbientRobotsMeta();
  return (
    <>
      <title>{title}</title>
      {description && <meta name="description" content={description} />}
      <meta name="robots" content="noindex, nofollow" />
    </>
  );
}
