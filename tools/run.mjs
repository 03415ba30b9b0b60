// Runs a TypeScript file of the project: node tools/run.mjs FILE [ARGUMENTS]
import { spawn } from "node:child_process";
import { install } from "./install.mjs";

install();
const child = spawn(process.execPath, ["--import", "tsx", ...process.argv.slice(2)], { stdio: "inherit" });
child.on("exit", (code, signal) => process.exit(code ?? (signal ? 1 : 0)));
for (const signal of ["SIGINT", "SIGTERM"]) process.on(signal, () => child.kill(signal));
