import { expect, signIn, test } from "./zemora";
