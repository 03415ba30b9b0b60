/*
 * Turns short command texts into calls that open pages, windows and services. Commander.execute
 * splits the text and looks up the name in one table; openByCondition goes on to a second table
 * for screens that need data or a check before they open. Unknown names in either table are
 * ignored. Code can also call the commands directly as methods of Commander.
 */
import { FightTypeEnum } from "#declarations/battle.ts";
import { classNamed } from "#declarations/classes.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import type { ServiceName } from "#declarations/serviceNames.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { ifStillHere } from "#shell/windows/ifStillHere.ts";
import { tellStillToCome } from "#shell/windows/stillToCome.ts";
import { MyData } from "./MyData.ts";
import { serviceIfLoaded, type ServiceNamed, serviceNamed } from "./services.ts";

/** Opens a feature through its service. */
function enter<Name extends ServiceName>(name: Name, go: (service: ServiceNamed<Name>) => void): void {
  // The service may not be loaded yet. The player is then told so through tellStillToCome, and go
  // is not called.
  const service = serviceIfLoaded(name);
  if (service) go(service);
  else tellStillToCome();
}

const isOpen = (module: number) => serviceNamed("OpenService").checkOpen(module, true);

/**
 * Each key can be used in a command text. Arguments from there arrive as strings, and execute
 * calls the methods without a receiver, so they must not use `this`.
 */
const commands = {
  /** Goes to a page of the bottom bar. */
  home(page: number | string): void {
    serviceNamed("NavigationService").goto(page);
    // The page is "2" from a command text but may be the number 2 from code, so it is converted
    // before the comparison.
    if (Number(page) !== 2) return;
    FairyGUI.close("NewGodWeaponView");
    FairyGUI.close("NewDailyTaskView");
  },

  service(name: string): void {
    if (name === "GuildWarServices") enter(name, (wars) => wars.openGuildWar());
    else if (name === "FogTowerServices") enter(name, (tower) => tower.openView());
    else tellStillToCome();
  },

  openGuild(): void {
    if (!isOpen(ModuleId.GUILD)) return;
    FairyGUI.open(MyData.user.unionID ? "GuildView" : "GuildCreateView");
  },

  openTrial(): void {
    if (isOpen(ModuleId.COPY)) FairyGUI.open("TrialView");
  },

  openArena(): void {
    if (isOpen(ModuleId.ARENA)) FairyGUI.open("ArenaMainView");
  },

  view(className: string, ...args: unknown[]): void {
    FairyGUI.open([className, ...args]);
  },

  close(className: string): void {
    FairyGUI.close(className);
  },

  battlePreview(): void {
    FairyGUI.open("FighEditView");
  },

  settlement(): void {
    FairyGUI.open(["FightSettlementView", {}]);
  },

  /** Opens a screen that has to ask or check something first. */
  openByCondition(className: string): void {
    // The own-key test keeps inherited names such as toString from being called.
    if (Object.hasOwn(checked, className)) checked[className as keyof typeof checked]();
  },
};

/**
 * Screens for openByCondition, by class name. The functions take no arguments.
 */
const checked = {
  ExpeditionMainViewNew(): void {
    const open = ifStillHere(() => FairyGUI.open("ExpeditionMainViewNew"));
    classNamed("net").PlaneGetInfo(({ planesInfo }) => {
      // Sorted in place by descending planesId and stored before the view opens, so the view finds
      // the new data in MyData.
      planesInfo.PlanesEvent.sort((a, b) => b.planesId - a.planesId);
      MyData.PlaneInfo = planesInfo;
      open();
    });
  },

  YinglingFightView(): void {
    enter("TrialService", (trials) => trials.getYinglingFightInfo());
  },

  FreeVipDevelopView(): void {
    const { poorVIP } = MyData.user.json;
    FairyGUI.open(poorVIP?.opened ? "FreeVipDevelopView" : "FreeVipDevelopBannerView");
  },

  VacantView(): void {
    // If the service is not loaded, the window opens just as it does when no such fight is
    // running.
    const fights = serviceIfLoaded("FightService");
    if (fights?.isInFight(FightTypeEnum.VACANT)) fights.showFight(FightTypeEnum.VACANT);
    else FairyGUI.open("VacantView");
  },
};

/** Runs the commands that tables and taps contain: a name, ":" and arguments, for example "view:ShopMainView,4". */
export const Commander = {
  ...commands,

  execute(command: string | null | undefined): void {
    // "view:ShopMainView,4" gives the name view and the arguments "ShopMainView" and "4". A null
    // or empty command gives the name "", which is no key of the table.
    const [name, argument] = (command ?? "").split(":");
    if (!Object.hasOwn(commands, name)) return;
    const run = commands[name as keyof typeof commands] as (...args: string[]) => void;
    // Without this check a missing argument could not be split, and an empty one would be passed
    // on as one empty string.
    run(...(argument ? argument.split(",") : []));
  },
};
