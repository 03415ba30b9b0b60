// Tells which names in the code, the layouts and the tables nothing stands behind, as the build does, and idle exports.
import { reasonOf } from "./failure.ts";
import { Resources } from "./resources/Resources.ts";
import { codeFaults } from "./script/codeFaults.ts";
import { idleExports } from "./script/idleExports.ts";

const resources = new Resources();
const failures = [...(await resources.update()), ...(await codeFaults(resources)), ...idleExports()];
if (failures.length) console.error(failures.map(reasonOf).join("\n"));
process.exitCode = failures.length ? 1 : 0;
