/**
 * Splits a whole amount into whole shares in proportion to the weights. The shares add up to the
 * amount. No share exceeds its weight unless the amount exceeds the sum of all weights.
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
