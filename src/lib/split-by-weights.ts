/**
 * Divides a whole amount by weights into whole shares that add up to it. No share is above its
 * weight as long as the amount isn't above all weights together.
 */
export function splitByWeights(amount: number, weights: readonly number[]): number[] {
  const all = weights.reduce((sum, weight) => sum + weight, 0);
  if (amount <= 0 || all <= 0) return weights.map(() => 0);
  const exact = weights.map((weight) => (amount * weight) / all);
  const shares = exact.map(Math.floor);
  let rest = amount - shares.reduce((sum, share) => sum + share, 0);
  const byRemainder = exact
    .map((share, at) => ({ at, remainder: share - Math.floor(share) }))
    .sort((a, b) => b.remainder - a.remainder);
  for (const { at } of byRemainder) {
    if (rest <= 0) break;
    shares[at] = (shares[at] ?? 0) + 1;
    rest--;
  }
  return shares;
}
