import { FightTypeEnum } from "#declarations/battle.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { tellStillToCome } from "#shell/windows/stillToCome.ts";
import { above } from "./above.ts";
import { MyData, type PlayerState } from "./MyData.ts";
import { findService, serviceNamed } from "./services.ts";

interface Navigation {
  goto(page: number | string): void;
}

interface Opening {
  checkOpen(module: number, showTip: boolean): boolean;
}

interface Fights {
  isInFight(type: number): boolean;
  showFight(type: number): void;
}

interface Requests {
  PlaneGetInfo(
    callback: (reply: { planesInfo: NonNullable<PlayerState["PlaneInfo"]> }) => void,
    owner?: unknown,
  ): void;
}

/** Goes to a feature through its service. */
function enter<Api>(name: string, go: (service: Api) => void): void {
  const service = findService<Api>(name);
  if (service) go(service);
  else tellStillToCome();
}

const isOpen = (module: number) => serviceNamed<Opening>("OpenService").checkOpen(module, true);

const commands = {
  /** Goes to a page of the bottom bar. */
  home(page: number | string): void {
    serviceNamed<Navigation>("NavigationService").goto(page);
    if (Number(page) !== 2) return;
    FairyGUI.close("NewGodWeaponView");
    FairyGUI.close("NewDailyTaskView");
  },

  service(name: string): void {
    if (name === "GuildWarServices") enter<{ openGuildWar(): void }>(name, (wars) => wars.openGuildWar());
    else if (name === "FogTowerServices") enter<{ openView(): void }>(name, (tower) => tower.openView());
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

  /** Opens a screen that asks or checks something first. */
  openByCondition(className: string): void {
    if (Object.hasOwn(checked, className)) checked[className as keyof typeof checked]();
  },
};

const checked = {
  ExpeditionMainViewNew(): void {
    above<Requests>("net").PlaneGetInfo(({ planesInfo }) => {
      planesInfo.PlanesEvent.sort((a, b) => b.planesId - a.planesId);
      MyData.PlaneInfo = planesInfo;
      FairyGUI.open("ExpeditionMainViewNew");
    });
  },

  YinglingFightView(): void {
    enter<{ getYinglingFightInfo(): void }>("TrialService", (trials) => trials.getYinglingFightInfo());
  },

  FreeVipDevelopView(): void {
    const { poorVIP } = MyData.user.json;
    FairyGUI.open(poorVIP?.opened ? "FreeVipDevelopView" : "FreeVipDevelopBannerView");
  },

  VacantView(): void {
    const fights = findService<Fights>("FightService");
    if (fights?.isInFight(FightTypeEnum.VACANT)) fights.showFight(FightTypeEnum.VACANT);
    else FairyGUI.open("VacantView");
  },
};

/** Runs the command texts of tables and taps: a command, ":" and its arguments, as "view:ShopMainView,4". */
export const Commander = {
  ...commands,

  execute(command: string | null | undefined): void {
    const [name, argument] = (command ?? "").split(":");
    if (!Object.hasOwn(commands, name)) return;
    const run = commands[name as keyof typeof commands] as (...args: string[]) => void;
    run(...(argument ? argument.split(",") : []));
  },
};
