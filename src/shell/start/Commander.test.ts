/*
 * Tests the start of the services and the text commands together. The small service classes and
 * the replaced window functions write what happens to one list, heard, which the tests compare
 * with the expected effects. Services are set up once before all tests, and the first test reads
 * the entries that this leaves behind.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { ModuleId } from "#declarations/ModuleId.ts";
import { faults } from "#engine/errors.ts";
import { standIn } from "#tests/standIn.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { BaseService } from "./BaseService.ts";
import { Commander } from "./Commander.ts";
import { MyData } from "./MyData.ts";
import { services } from "./services.ts";
import { UserData } from "./UserData.ts";

let heard: unknown[] = [];
let closedModule = 0;

/**
 * Fails in onInit on purpose. Its onStart must still run, and so must the methods of the other
 * services.
 */
class TriggerService extends BaseService {
  override onInit(): void {
    heard.push("trigger begins");
    throw new Error("on purpose");
  }
  override onStart(): void {
    heard.push("trigger starts");
  }
}

class NavigationService extends BaseService {
  override onInit(): void {
    heard.push("navigation begins");
  }
  goto(page: string): void {
    heard.push(`page ${page}`);
  }
}

/**
 * It overrides neither onInit nor onStart, so it adds nothing to the list.
 */
class OpenService extends BaseService {
  checkOpen(module: number): boolean {
    return module !== closedModule;
  }
}

standIn("TriggerService", TriggerService);
standIn("NavigationService", NavigationService);
standIn("OpenService", OpenService);

beforeAll(() => {
  const error = vi.spyOn(faults, "report").mockReturnValue();
  services.setup();
  // The one report is the error thrown by TriggerService.
  expect(error).toHaveBeenCalledOnce();
  vi.spyOn(FairyGUI, "open").mockImplementation((target) => void heard.push(target));
  vi.spyOn(FairyGUI, "close").mockImplementation((name) => void heard.push(`close ${name}`));
  // With unionID 0 openGuild chooses GuildCreateView, and without poorVIP in json the VIP command
  // chooses the banner view.
  MyData.user = Object.assign(new UserData(), { unionID: 0, json: {} });
});
beforeEach(() => {
  closedModule = 0;
});
afterAll(() => {
  vi.restoreAllMocks();
  MyData.user = null!;
});

function run(command: string | undefined): unknown[] {
  // A new list for each command. The first test must therefore come before any call of run, or the
  // entries from the setup are lost.
  heard = [];
  Commander.execute(command);
  return heard;
}

test("All services are initialized before the first one starts, and a failing one stops no other", () => {
  expect(heard).toEqual(["trigger begins", "navigation begins", "trigger starts"]);
  expect(services.get(OpenService)).toBeInstanceOf(OpenService);
  expect(services.get(OpenService)).toBe(services.get(OpenService));
});

// Text after a second colon is dropped, so GuildView gets no argument from "view:GuildView:5". The
// toString rows make sure that names inherited from Object.prototype are not taken for commands,
// and execute cannot be called as a command itself.
test.each([
  ["view:ShopMainView,4", [["ShopMainView", "4"]]],
  ["view:RecruitmentMainView", [["RecruitmentMainView"]]],
  ["view:GuildView:5", [["GuildView"]]],
  ["home:1", ["page 1"]],
  ["home:2", ["page 2", "close NewGodWeaponView", "close NewDailyTaskView"]],
  ["openGuild", ["GuildCreateView"]],
  ["openByCondition:FreeVipDevelopView", ["FreeVipDevelopBannerView"]],
  ["openByCondition:toString", []],
  ["toString", []],
  ["execute:openArena", []],
  ["", []],
  [undefined, []],
])("The command %j leads to the right page or has no effect", (command, effects) => {
  expect(run(command)).toEqual(effects);
});

test("A command for a locked module has no effect", () => {
  closedModule = ModuleId.GUILD;
  expect(run("openGuild")).toEqual([]);
});
