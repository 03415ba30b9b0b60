import { findClass, register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { Commander } from "#shell/start/Commander.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { services } from "#shell/start/services.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { openScreen } from "./ways.ts";

interface Page {
  /** The screen of the page. */
  view: string;
  /** Opens the page if more has to happen than opening its screen. */
  command?: string;
  module?: ModuleId;
}

/** The pages of the bottom bar, in order. */
const pages: readonly Page[] = [
  { view: "HomeView" },
  { view: "NewHeroBagView" },
  { view: WindowType.NewBagView },
  { view: WindowType.ExplorationView },
  { view: WindowType.TrialView, command: "openTrial", module: ModuleId.COPY },
  { view: WindowType.ArenaView, command: "openArena", module: ModuleId.ARENA },
  { view: WindowType.GuildView, command: "openGuild", module: ModuleId.GUILD },
];

/** Whether a screen is a page of the bottom bar. */
export const isPage = (screen: string) => pages.some(({ view }) => view === screen);

/** Changes between the pages of the bottom bar, and knows which one is shown. */
export class NavigationService extends BaseService {
  static get instance(): NavigationService {
    return services.get(this);
  }

  /** The page that is shown; −1 if another screen is open. */
  showIndex = -1;
  private _selectIndex = -1;

  override onStart(): void {
    EventMgr.addEventListener(GameEvent.windowListChanged, this.followScreens, this);
  }

  /** The module that locks a page. */
  moduleOf(page: number): ModuleId | undefined {
    return pages[page].module;
  }

  /** Whether a page exists already. */
  exists(page: number): boolean {
    return findClass(pages[page].view) !== undefined;
  }

  /** For callers that show the bar before they change the page. It is always there. */
  show(): void {}

  goto(page: number | string): void {
    this.setSelectIndex(page);
  }

  /** Goes to page 0. */
  home(): void {
    this.goto(0);
  }

  /** The page that was chosen last, even if its module was closed. */
  get selectdIndex(): number {
    return this._selectIndex;
  }
  set selectdIndex(page: number | string) {
    this.setSelectIndex(page);
  }

  setSelectIndex(page: number | string): void {
    const index = Number(page);
    // A screen may have been closed in this frame.
    this.followScreens();
    if (index === this._selectIndex && index === this.showIndex) return;
    this._selectIndex = index;
    if (pages[index]) open(pages[index]);
  }

  private followScreens(): void {
    const screen = FairyGUI.getTopScreen()?.className;
    const index = pages.findIndex(({ view }) => view === screen);
    if (index === this.showIndex) return;
    this.showIndex = this._selectIndex = index;
    EventMgr.dispatch(GameEvent.NAVIGATION_CHANGE);
  }
}

function open({ view, command, module }: Page): void {
  if (command) Commander.execute(command);
  else if (OpenService.instance.checkOpen(module, true)) openScreen(view);
}

register("NavigationService", NavigationService);
declare module "#declarations/classes.ts" {
  interface Classes {
    NavigationService: typeof NavigationService;
  }
}
