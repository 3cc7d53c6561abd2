import { Link } from "react-router";
import { accountPaths } from "../../base/paths";
import { buttonClass } from "../../widgets/button-class";

export const BackToRequests = () => (
  <Link to={accountPaths.quotes} className={buttonClass("plain")}>
    Back to Proxy Requests
  </Link>
);
