import { EXAMPLE_QUESTIONS } from "./example-questions";
import { type LearnedTopics, learnTopics } from "./recognise";

/** The hosted back end has the result from its build: see `tools/learn-topics-now.ts`. */
export const learnedTopics = (): LearnedTopics => learnTopics(EXAMPLE_QUESTIONS);
