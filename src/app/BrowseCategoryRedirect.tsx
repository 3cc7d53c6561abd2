/*
 * Redirects a browse address to the shop category that its `category` parameter stands for. The
 * redirect replaces the history entry, so going back doesn't land on it and lead forward again.
 */
import { Navigate, useParams } from "react-router";
import { shopPaths } from "../base/paths";

/**
 * Some names lead to a main category, others to a subcategory: "skincare" opens that part of
 * "health-beauty". A Map finds only these keys, whereas a plain object would also answer to
 * inherited names such as "constructor".
 */
const CATEGORY_REDIRECTS = new Map([
  ["electronics", shopPaths.category("tv-audio-electronics-accessories")],
  ["skincare", shopPaths.category("health-beauty", "skincare")],
  ["gaming", shopPaths.category("tv-audio-electronics-accessories", "video-games")],
  ["industrial", shopPaths.category("tools-home-improvement", "industrial-scientific")],
  ["medical", shopPaths.category("health-beauty", "medical-supplies")],
  ["auto-parts", shopPaths.category("automotive-motorbike", "car-parts-spares")],
  ["agricultural", shopPaths.category("tools-home-improvement", "garden-tools")],
  ["fashion", shopPaths.category("fashion-apparel")],
  ["home", shopPaths.category("home-living")],
  ["food", shopPaths.category("groceries-food")],
  ["anime", shopPaths.category("toys-kids-baby", "anime-figures-collectibles")],
  ["camera", shopPaths.category("cameras-photography")],
  ["watch", shopPaths.category("watches-jewelry")],
  ["baby", shopPaths.category("toys-kids-baby", "baby-care")],
]);

export function BrowseCategoryRedirect() {
  // A missing parameter becomes "", which isn't in the map and so leads to the list of categories,
  // like an unknown name.
  const { category = "" } = useParams();
  return <Navigate replace to={CATEGORY_REDIRECTS.get(category) ?? shopPaths.categories} />;
}
