// Reports names in the code, the layouts and the tables that do not exist, just as the build does, and exports that
// nobody uses.
import { reasonOf } from "./failure.ts";
import { Resources } from "./resources/Resources.ts";
import { codeFaults } from "./script/codeFaults.ts";
import { idleExports } from "./script/idleExports.ts";

const resources = new Resources();
const failures = [...(await resources.update()), ...(await codeFaults(resources)), ...idleExports()];
if (failures.length) console.error(failures.map(reasonOf).join("\n"));
process.exitCode = failures.length ? 1 : 0;
