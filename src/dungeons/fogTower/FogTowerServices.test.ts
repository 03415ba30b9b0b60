import { beforeAll, expect, test, vi } from "vitest";
import { languageConfig } from "#assets/tables/languageConfig.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { lang } from "#shell/start/lang.ts";
import { Commander } from "#shell/start/Commander.ts";
import { services } from "#shell/start/services.ts";
import "./FogTowerServices.ts";

beforeAll(() => {
  useTables(languageConfig, { name: "open", keys: ["id"], rows: [{ id: ModuleId.FOG_TOWER, open: 0 }] });
  services.setup();
});

test("A message explains why the fog tower is closed", () => {
  const tell = vi.spyOn(TipsViewSystem, "show").mockReturnValue();
  Commander.execute("service:FogTowerServices");
  expect(tell.mock.calls).toEqual([[lang(20167)]]);
});
