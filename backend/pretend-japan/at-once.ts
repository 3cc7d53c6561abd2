import { pretendShopsAre } from "../japan/pages";
import { readPretendPage } from "./pages";

// Import this first: sample data is made while its modules load.
pretendShopsAre(readPretendPage);
