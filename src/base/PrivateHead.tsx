import { useSuppressAmbientRobotsMeta } from "./use-suppress-ambient-robots-meta";

/**
 * The head of a page that search engines must not index. The title is shown without the site's
 * name.
 */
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
