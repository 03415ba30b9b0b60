/*
 * Searches for a browser in the environment and, if the browser or a Chinese font is missing,
 * tries to install them before it searches again. A failed installation does not throw by itself:
 * only the second search decides whether the caller gets a path or an error. A missing font alone
 * therefore stops nothing.
 */
import { execFileSync } from "node:child_process";
import { existsSync } from "node:fs";
import { delimiter, join } from "node:path";

const names = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable", "chrome.exe"];

function find(): string | undefined {
  // This path is returned unchecked, so findBrowser tests that it exists.
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const folders = (process.env.PATH ?? "").split(delimiter);
  // The order of the folders in PATH counts before the order of the names.
  return folders
    .flatMap((folder) => names.map((name) => join(folder, name)))
    .find((path) => existsSync(path));
}

/** Finds the Chromium for the game's tests. On Debian machines it is installed if it is missing. */
export function findBrowser(): string {
  if (!find() || !hasChineseFont()) install();
  const browser = find();
  if (browser && existsSync(browser)) return browser;
  throw new Error(
    "No browser was found for the tests. Install Chromium, or set the environment variable CHROMIUM to the path of another one.",
  );
}

function hasChineseFont(): boolean {
  try {
    return execFileSync("fc-list", [":lang=zh", "family"], { encoding: "utf8" }).trim() !== "";
  } catch {
    // This command exists only on Linux. Other systems always have a Chinese font.
    return process.platform !== "linux";
  }
}

function install(): void {
  // Without Linux, root rights and apt-get, nothing is attempted.
  if (process.platform !== "linux" || process.getuid?.() !== 0 || !existsSync("/usr/bin/apt-get")) return;
  // If only the font is missing, this is just fonts-noto-cjk.
  const packages = [...(find() ? [] : ["chromium"]), "fonts-noto-cjk"];
  console.log(`Installing ${packages.join(" and ")} …`);
  const env = { ...process.env, DEBIAN_FRONTEND: "noninteractive" };
  try {
    for (const command of [["update"], ["install", "--yes", "--no-install-recommends", ...packages]]) {
      execFileSync("apt-get", ["--quiet=2", ...command], { env, stdio: ["ignore", "ignore", "inherit"] });
    }
  } catch {
    console.log("They could not be installed.");
  }
}
