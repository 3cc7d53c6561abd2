/**
 * Answers with a fixed idle state, so that product cards can be drawn without the cart.
 */
export const useAddToCart = () => ({ adding: false, problem: "", added: null, panel: null });
