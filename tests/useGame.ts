import { readdirSync } from "node:fs";
import type { TableSource } from "#declarations/tables.ts";
import type { Stage } from "#engine/Stage.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { services } from "#shell/start/services.ts";
import { setDebug } from "#shell/util/log.ts";
import { root } from "#tools/paths.ts";
import { useLayouts, useStage } from "./useLayouts.ts";

/**
 * For tests of windows: sets up everything that a window needs: the stage, all tables, the services, the common
 * packages, and the named packages of `assets/ui`. The test itself imports the windows.
 */
export async function useGame(...packages: string[]): Promise<Stage> {
  setDebug(false);
  const stage = useStage();
  for (const name of new Set(["common", "CommonPlus", ...packages])) {
    useLayouts(name, ...(await modulesOf(`assets/ui/${name}`)));
  }
  const tables = (await modulesOf("assets/tables")).flatMap((module) => Object.values(module));
  useTables(...tables.filter((value): value is TableSource => Array.isArray(value?.rows) && value.keys));
  services.setup();
  return stage;
}

function modulesOf(folder: string): Promise<Record<string, any>[]> {
  const files = (readdirSync(root + folder, { recursive: true }) as string[]).filter((file) =>
    /(?<!\.test)\.ts$/.test(file),
  );
  return Promise.all(files.map((file) => import(/* @vite-ignore */ `${root}${folder}/${file}`)));
}
