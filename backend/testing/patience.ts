import { configure } from "@testing-library/react";

// Answers come over a real connection, and a busy machine takes its time.
configure({ asyncUtilTimeout: 10_000 });
