import { Link } from "react-router";
import { proxyPaths } from "../../base/paths";
import { Notice } from "../../widgets/Notice";
import type { Gone } from "./gone";

const SENTENCES: Record<Gone, string> = {
  "auction ended": "This auction has ended.",
  sold: "This item has been sold.",
  unavailable: "This item is no longer available.",
};

export const UnavailableNotice = ({ gone }: { gone: Gone }) => (
  <Notice tone="problem" role="status">
    <p>{SENTENCES[gone]}</p>
    <p className="mt-1 font-normal text-ink">
      See more items from Japan in{" "}
      <Link to={proxyPaths.picks} className="underline hover:no-underline">
        Rudar'u Rovad
      </Link>
      , or{" "}
      <Link to={proxyPaths.home} className="underline hover:no-underline">
        send us any Japan link
      </Link>
      .
    </p>
  </Notice>
);
