// Tells which names in the code, the layouts and the tables nothing stands behind, as the build does.
import { reasonOf } from "./failure.ts";
import { Resources } from "./resources/Resources.ts";
import { codeFaults } from "./script/codeFaults.ts";

const resources = new Resources();
const failures = [...(await resources.update()), ...(await codeFaults(resources))];
if (failures.length) console.error(failures.map(reasonOf).join("\n"));
process.exitCode = failures.length ? 1 : 0;
