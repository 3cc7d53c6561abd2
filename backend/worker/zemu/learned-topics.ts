import { EXAMPLE_QUESTIONS } from "./example-questions";
import { type LearnedTopics, learnTopics } from "./recognise";

/** The build of the hosted back end replaces this by its result: see `tools/hosted-project.ts`. */
export const learnedTopics = (): LearnedTopics => learnTopics(EXAMPLE_QUESTIONS);
