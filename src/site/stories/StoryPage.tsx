/*
 * Loads the story named in the route and shows a skeleton, the article or a not-found page. The id
 * goes to usePublicStory, whose value, loading and failed flags choose among the three. The
 * article sits in the blog's column layout with the trust sidebar beside it.
 */
import { ArrowLeft } from "lucide-react";
import { Link, useParams } from "react-router";
import { useLang } from "../../base/lang";
import { sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import { buttonClass } from "../../widgets/button-class";
import { Skeleton } from "../../widgets/ListStates";
import { BlogColumns } from "../blog/BlogColumns";
import { TrustSidebar } from "../blog/TrustSidebar";
import { StoryArticle } from "./StoryArticle";
import { usePublicStory } from "./use-public-stories";

/** A customer's story about a delivered order. */
export function StoryPage() {
  const { id } = useParams();
  const { t } = useLang();
  const { value: story, loading, failed, retry } = usePublicStory(id);
  // Loading is tested first, or the not-found page would flash before the answer came. A failed
  // request passes retry on; a story that was answered as absent gets no button, since asking
  // again would not help.
  if (!loading && !story) return <MissingStory onRetry={failed ? retry : undefined} />;
  // The story is tested before the skeleton, so one that is already here stays on screen even
  // while loading is true.
  return (
    <PageFrame isLoading={loading}>
      {story ? (
        <BlogColumns side={<TrustSidebar />}>
          <Link
            to={sitePaths.blog}
            className="mb-2 inline-flex min-h-11 items-center gap-1.5 font-semibold text-sm hover:underline"
          >
            <ArrowLeft size={16} aria-hidden="true" /> {t("Blog", "ব্লগ")}
          </Link>
          <StoryArticle key={story.id} story={story} />
        </BlogColumns>
      ) : (
        <div aria-busy="true" className="mx-auto w-full max-w-content px-4 py-8 md:px-6">
          <Skeleton className="h-80" />
        </div>
      )}
    </PageFrame>
  );
}

/** Set `onRetry` when the server didn't answer, because the story may exist. */
const MissingStory = ({ onRetry }: { onRetry?: () => void }) => {
  const { t } = useLang();
  // The noindex flag asks search engines not to list this page, which matters because a failed
  // request shows it too.
  return (
    <PageFrame>
      <SeoHead title="Story not found" description="This Zemora story is not available." noindex />
      <div className="mx-auto grid w-full max-w-[640px] flex-1 content-center justify-items-center gap-6 px-4 py-16 text-center">
        <h1 className="text-xl">{t("This story isn't available", "এই গল্পটি এখন নেই")}</h1>
        <div className="flex flex-wrap justify-center gap-3">
          <Link to={sitePaths.blog} className={buttonClass()}>
            {t("Back to the blog", "ব্লগে ফিরে যান")}
          </Link>
          {onRetry && (
            <button type="button" onClick={onRetry} className={buttonClass("plain")}>
              {t("Try again", "আবার চেষ্টা করুন")}
            </button>
          )}
        </div>
      </div>
    </PageFrame>
  );
};
