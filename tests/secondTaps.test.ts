import type { Page } from "playwright-core";
import { afterAll, afterEach, beforeAll, expect, test } from "vitest";
import { readFrame } from "#net/frames.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { isRepeatable } from "#net/repeatable.ts";
import { HP_proto } from "#schema/schema.ts";
import { type Game, openGame } from "./game.ts";

const messages = { ...HP_proto.code, ...NetConst };
const names = new Map(Object.entries(messages).map(([name, id]) => [Number(id), name]));

/** The player's way to the server. */
class Line {
  /** What costs, gives or changes something, with the server's answer. */
  private asked = new Map<number, string>();
  private held: (() => void)[] | null = null;

  async install(page: Page): Promise<void> {
    await page.routeWebSocket(/./, (player) => {
      const server = player.connectToServer();
      player.onMessage((message) => {
        const { id, serial } = readFrame(message as Buffer)!;
        // Nobody asks a shop for its goods while its answers are held.
        if (this.held && !isRepeatable(id, { ShopItemId: 1 }))
          this.asked.set(serial, names.get(id) ?? String(id));
        server.send(message);
      });
      server.onMessage((message) => {
        const { retCode, serial } = readFrame(message as Buffer)!;
        if (retCode && this.asked.has(serial)) this.asked.set(serial, `${this.asked.get(serial)} refused`);
        const arrive = () => player.send(message);
        if (this.held) this.held.push(arrive);
        else arrive();
      });
    });
  }

  /** What is asked for by taps whose answers come 300 ms later. */
  async during(tap: () => Promise<void>): Promise<string[]> {
    this.asked.clear();
    this.held = [];
    await tap();
    await pause(300);
    for (const arrive of this.held) arrive();
    this.held = null;
    return [...this.asked.values()];
  }
}

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** The request that costs, the window that is opened, and what is tapped there; the last of it costs. */
type Purchase = readonly [
  message: keyof typeof messages,
  open: string,
  ...taps: (readonly [window: string, control: string])[],
];

const quick = (item: number, type: number) =>
  [`["ItemQuickTipsView", ${item}, ${type}]`, ["ItemQuickTipsView", "window.btn"]] as const;
const hero = [`"NewHeroBagView"`, ["NewHeroBagView", "window.heroList.cellAt(0)"]] as const;
const heroes = (page: number) => `["HeroManagementView", ${page}]`;
const onPage = (window: string, control: string) => [window, `window.viewStack.page?.${control}`] as const;
const ofHeroes = (control: string) => ["HeroManagementView", `window.loaderPage?.page?.${control}`] as const;
const recruitment = (page: number) => `["RecruitmentMainView", ${page}]`;
const instructor = `["TeacherMainView", { teacherID: 1 }]`;
const study = [
  "GW_CLIENT_INSTRUCTOR_TALENT_STUDY",
  instructor,
  ["TeacherMainView", "window.btnLearn"],
] as const;
const inTab = (tab: number, control: string) =>
  `(window.pageIndex === ${tab} ? ${control} : window.selectTab(${tab}))`;

const purchases: readonly Purchase[] = [
  ["DRAW_C", recruitment(0), onPage("RecruitmentMainView", "listContent?.cellAt(1)?.child('btnMultipy')")],
  // Things
  ["EQUIP_NEW_SELL_C", ...quick(40102, 1)],
  ["ITEM_USE_C", ...quick(110101, 2)],
  ["GW_CLIENT_LOOKING_DECOMPOSE", ...quick(101001, 5), ["ConfirmView", "window.btnConfirm"]],
  [
    "EQUIP_NEW_COMPOUND_C",
    `"SmithyListView"`,
    ["SmithyListView", "window.listItem.cellAt(0)"],
    ["NewSmithyView", "window.levelUpBtn"],
  ],
  [
    "RUNE_RECAST_C",
    `"NewBagView"`,
    ["NewBagView", inTab(2, "window.list2.data?.[0]?.defId && window.list2.cellAt(0)")],
    ["MedalDetailView", "window.btnRemake"],
    ["MedalRemakeView", "window.btnRemake"],
  ],
  [
    "RUNE_COMPOUND_C",
    `"SmithyRefineView"`,
    ["SmithyRefineView", "window.allRefineBtn"],
    ["SmithyRefineView", "window.refineBtn"],
  ],
  // The player
  ["RENAME_C", `"NameChangeView"`, ["NameChangeView", `((window.nametxt.text = "双击"), window.btnConfirm)`]],
  ["MAIN_FB_ON_HOOK_C", `"ExplorationView"`, ["ExplorationView", "window.boxbtn"]],
  ["MAIN_FB_QUICK_C", `"SpeedExplorationView"`, ["SpeedExplorationView", "window.btnQuick"]],
  ["SHOP_C", `"BuyMoneyView"`, ["BuyMoneyView", "window.offers.cellAt(1)?.child('buyBtn')"]],
  ["GW_CLIENT_GODWEAPON_CORE_UP", `"CoreView"`, ["CoreView", "window.levelUpBtn"]],
  ["GW_CLIENT_VISIT_INSTRUCTOR", `["ArmyView", 1]`, ["ArmyView", "window.shown?.btnVisit"]],
  ...[study, study, study],
  ["GW_CLIENT_INSTRUCTOR_TALENT_UP", instructor, ["TeacherLearnView", "window.list.cellAt(0)"]],
  // Heroes
  ["CARD_LV_UP_C", ...hero, onPage("NewHeroDetailView", "btnUpLevel")],
  ["EQUIP_NEW_ONE_KEY_C", ...hero, ["NewHeroDetailView", "window.btnEquipAll"]],
  [
    "GW_CLIENT_BAG_CARDLOCK",
    ...hero,
    ["NewHeroDetailView", "window.btnMore"],
    ["HeroDetailView", "window.btnLock"],
  ],
  [
    "EQUIP_NEW_OPR_C",
    ...hero,
    ["NewHeroDetailView", "window.btnMore"],
    onPage("HeroDetailView", "coreName?.text && window.viewStack.page.equip3.ui"),
    ["HeroEquipSelectView", "window.list.cellAt(0)"],
  ],
  [
    "CARD_RESOLVE_C",
    heroes(1),
    ofHeroes("btnAutoFired"),
    ["HeroManagementAutoFiredTips", "window.btnConfirm"],
  ],
  [
    "CARD_REBIRTH_C",
    heroes(2),
    ofHeroes("listCard.cellAt(0)"),
    ofHeroes("btnRebirth"),
    ["HeroManagementRebirthTips", "window.btnConfirm"],
  ],
  ["CARD_GRID_BUY_C", `"HeroBagCountView"`, ["HeroBagCountView", "window.list.cellAt(2).child('costBtn')"]],
  [
    "OPEN_RESONANCE_CELL",
    `"InheritanceRoomMainView"`,
    onPage("InheritanceRoomMainView", "addBtn"),
    ["TipsFrameView", "window.btnConfirm"],
  ],
  // Draws
  ["DRAW_C", `"Heavenstage"`, ["Heavenstage", inTab(1, "window.qyBtn1.data && window.qyBtn1")]],
  [
    "DRAW_C",
    recruitment(1),
    onPage("RecruitmentMainView", "xiandaiBtn"),
    onPage("RecruitmentMainView", "recruitBtn"),
  ],
];

const line = new Line();
let game: Game;

beforeAll(async () => {
  game = await openGame("?gm=1", (page) => line.install(page));
  await game.tapOn("LoginView", "btnLogin");
  await game.tapOn("CreateRole", "btnConfirm");
  await game.shows("HomeView");
  await makeRich();
  game.page.setDefaultTimeout(20_000);
}, 120_000);

afterEach(async () => {
  await closeWindows();
  // What an answer has brought may open a little later.
  await pause(1000);
  await closeWindows();
});

afterAll(() => game?.[Symbol.asyncDispose]());

test.for(purchases)("%s in %s costs once when it is tapped twice", async ([message, open, ...taps]) => {
  await game.page.evaluate(`ak.FairyGUI.open(${open})`);
  for (const tap of taps.slice(0, -1)) await game.tap(...(await game.middleOf(...tap)));
  const middle = await game.middleOf(...taps.at(-1)!);
  const asked = await line.during(async () => {
    await game.tap(...middle);
    await game.tap(...middle);
  });
  expect(asked).toEqual([message]);
  // What was drawn would open over the next window.
  const isShown = ["SummonIngView", "GainitemView"].map(
    (name) => `ak.FairyGUI.getOpenUI("${name}")[0]?.showed`,
  );
  if (message === "DRAW_C") await game.page.waitForFunction(isShown.join("||"));
});

const closeWindows = () =>
  game.page.evaluate(`(() => {
    const stays = ["TopView", "DownView", "HomeView"];
    for (const window of ak.FairyGUI.getOpenUIList()) if (!stays.includes(window.className)) window.close();
    ak.FairyGUI.open("HomeView");
  })()`);

/** Gives the player whatever the purchases may cost. */
async function makeRich(): Promise<void> {
  const window = "NewGMorderView";
  await game.page.evaluate(`ak.FairyGUI.open("${window}")`);
  await game.shows(window);
  await game.page.evaluate(`(() => {
    const [window] = ak.FairyGUI.getOpenUI("${window}");
    const things = ak.JsonTableMgr.getList("item").filter(({ id }) => id > 1100);
    const words = [
      ...["add_10000_1004_100000000", "add_10000_1001_50000", "add_10000_1002_50000000"],
      ...things.map(({ id }) => "add_10000_" + id + "_90"),
      // Medals, and heroes of whom one can rise.
      ...["add_70000_5_6", "addCard_10401_2_1_4", "addCard_10301_6_1_3"],
    ];
    for (const word of words) {
      window.txtinput_gmcode.text = "s_" + word;
      ak.FairyGUI.click(window.btn_send);
    }
    window.close();
  })()`);
  // The last word has been heard when its heroes are there.
  await game.page.evaluate(`ak.FairyGUI.open("NewHeroBagView")`);
  await game.page.waitForFunction(
    `ak.FairyGUI.getOpenUI("NewHeroBagView")[0]?.heroList?.data?.some(({ defId }) => defId === 10301)`,
  );
  await game.page.evaluate(`ak.FairyGUI.open("HomeView")`);
}
