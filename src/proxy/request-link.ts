import { proxyPaths, withQuery } from "../base/paths";

/** Where one asks Zemora to buy something, with all that is known of it. */
export const proxyRequestLink = (title: string, jpy?: number, marketplace?: string): string =>
  withQuery(proxyPaths.request, { title, jpy, marketplace });
