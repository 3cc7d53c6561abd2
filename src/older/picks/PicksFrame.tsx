import type { ReactNode } from "react";
import { Link } from "react-router";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState } from "../../widgets/ListStates";

type PicksFrameProps = { title: string; description: string; children: ReactNode };

/** The layout of the older checkout's pages. */
export const PicksFrame = ({ title, description, children }: PicksFrameProps) => (
  <PageFrame>
    <SeoHead title={title} description={description} noindex />
    <div className="mx-auto grid w-full max-w-4xl grid-cols-1 gap-5 px-4 py-6 sm:py-10">
      {children}
    </div>
  </PageFrame>
);

type NothingToBuyProps = { icon: ReactNode; title: string; to: string; button: string };

/** Shown when there is nothing to order, with a link to a page that sells something. */
export const NothingToBuy = ({ icon, title, to, button }: NothingToBuyProps) => (
  <EmptyState icon={icon} title={title} isPage>
    <Link to={to} className={buttonClass()}>
      {button}
    </Link>
  </EmptyState>
);
