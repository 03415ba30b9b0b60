import { ModuleId } from "#declarations/ModuleId.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { above } from "./above.ts";
import { MyData } from "./MyData.ts";
import { serviceNamed } from "./services.ts";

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
  PlaneGetInfo(callback: (reply: { planesInfo: PlanesInfo }) => void, owner?: unknown): void;
}

interface PlanesInfo {
  PlanesEvent: { planesId: number }[];
}

/** The kind of the fights in the endless tower. */
const endlessTowerFight = 207;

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
    if (name === "GuildWarServices") serviceNamed<{ openGuildWar(): void }>(name).openGuildWar();
    else if (name === "FogTowerServices") serviceNamed<{ openView(): void }>(name).openView();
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
    serviceNamed<{ getYinglingFightInfo(): void }>("TrialService").getYinglingFightInfo();
  },

  FreeVipDevelopView(): void {
    const { poorVIP } = MyData.user.json;
    FairyGUI.open(poorVIP?.opened ? "FreeVipDevelopView" : "FreeVipDevelopBannerView");
  },

  VacantView(): void {
    const fights = serviceNamed<Fights>("FightService");
    if (fights.isInFight(endlessTowerFight)) fights.showFight(endlessTowerFight);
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
