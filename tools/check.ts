// Checks the project without running the game.
import { checks } from "./checks.ts";

const passed = await Promise.all(checks());
process.exitCode = passed.every(Boolean) ? 0 : 1;
