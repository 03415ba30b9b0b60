/*
 * Checks the cells from the outside: a test binds a render to a component on the stage, sets
 * records as its data and compares what can then be seen. The stage is made once and shared, and
 * every bind adds another component to it. Expected values rest on the game's own tables, so a
 * change of those tables can fail a test without any change of code.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import * as lights from "#assets/ui/CommonPlus/pictures.ts";
import { card } from "#assets/tables/card.ts";
import { item } from "#assets/tables/item.ts";
import { Skin } from "#assets/tables/Skin.ts";
import { ItemUseType } from "#declarations/items.ts";
import { EngineEvent } from "#engine/Emitter.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { Texture } from "#engine/pixi.ts";
import type { Stage } from "#engine/Stage.ts";
import type { Component } from "#kit/Component.ts";
import type { Loader } from "#kit/Loader.ts";
import { packages } from "#kit/packages.ts";
import { CardService } from "#services/heroes/CardService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { CardItemRender } from "./CardItemRender.ts";
import { CardItemRender2 } from "./CardItemRender2.ts";
import { ShowItemRender } from "./ShowItemRender.ts";

let stage: Stage;

beforeAll(async () => {
  stage = await useGame();
  // CellLight skips a number whose clip is not registered, so the clips are added here. Empty
  // textures are enough, because only the clip's position, parent and disposal are checked.
  const clips = { name: "CommonPlus", components: {}, pictures: {}, clips: lights.clips };
  packages.add(clips, () => Texture.EMPTY);
  // A table of a single blood weapon, whose icon and three stars are expected in the case of type
  // 40000.
  const blood = { head: ["id", "icon", "star"], keys: ["id"], data: [[1010001, "blood_11_png", 3]] };
  JsonTableMgr.setJson("bloodBaseEquip", blood);
});
// Taps only record which window they ask for; no window is really opened.
beforeEach(() => void vi.spyOn(FairyGUI, "open").mockImplementation(() => {}));
afterEach(() => void vi.restoreAllMocks());

function bind<Render>(
  type: new (view: Component) => Render & { skinName?: unknown },
  layout: string,
): Render {
  // The render gets the same component twice, in its constructor and as its skin, and the skin
  // must be the child added just before.
  const render = new type(stage.addChild(packages.create(`common/${layout}`)));
  render.skinName = stage.children.at(-1);
  return render;
}

/** What a cell shows: its texts, and the last parts of its pictures' addresses. */
function look({ ui }: { ui: Component }): Record<string, string> {
  const seen: [string, string][] = [];
  const visit = (component: Component) => {
    for (const child of component.children) {
      const { text, url } = child as unknown as Partial<TextField & Loader>;
      const shown = text ?? url?.replace(/^ui:.*\//, "");
      // Empty and hidden parts are left out, so a test can prove that something is not shown.
      // Components that have no text or address of their own are searched in turn.
      if (shown && child.visible) seen.push([child.name, shown]);
      else if ("getController" in child) visit(child as Component);
    }
  };
  visit(ui);
  // If two children have the same name, the later one wins.
  return Object.fromEntries(seen);
}

const cell = () => bind<ShowItemRender>(ShowItemRender, "ItemCell");
const purple = "ui_1_dj_di_purple";
const piece = item.rows.find(({ img }) => img === "hero10405")!;
/**
 * The table counts colours from 1 and the frame from 0, so colour 4 becomes quality 3, which is
 * purple.
 */
const thing = item.rows.find(({ bagtype, color }) => bagtype === 2 && color === 4)!;

test("A cell shows each kind of reward correctly, even if its type is given as a short number", () => {
  const gold = { color: "ui_1_dj_di_blue", icon: "money1002_png", labelBottom: "1.2万" };
  const hero = { icon: "hero10405_png", iconLeft: "ui_icon_zhenying1_middle_001_png" };
  // The comparison is exact, so a leftover text or picture fails as well. A count of 0 shows no
  // amount, and type 50000 takes its count as stars: 12 stars leave 12 - 10 = 2 in lblStar.
  const kinds: [record: object, seen: object][] = [
    [{ type: 10000, itemID: 1002, count: 12345 }, gold],
    [{ type: 3, itemID: 1002, count: 12345 }, gold],
    [
      { type: 30000, itemID: thing.id, count: 3 },
      { color: purple, icon: `${thing.img}_png`, labelBottom: "3" },
    ],
    [
      { type: 12345, itemID: thing.id, count: 0 },
      { color: purple, icon: `${thing.img}_png` },
    ],
    [
      { type: 1, itemID: piece.id, count: 7 },
      { ...hero, color: purple, iconRight: "ui_icon_suipian", labelBottom: "7", imgStar: "ui_icon_star_041" },
    ],
    [
      { type: 60000, itemID: 10405, count: 2 },
      { ...hero, color: purple, labelBottom: "2", imgStar: "ui_icon_star_041" },
    ],
    [
      { type: 50000, itemID: 10405, count: 12 },
      { ...hero, color: "ui_1_dj_di_red", imgStar: "StartMovie", lblStar: "2" },
    ],
    [
      { type: 70000, itemID: 5, count: 1 },
      { color: "ui_1_dj_di_red", icon: "##EasyUI.setLoaderUrl##medal_random_5_png" },
    ],
    [
      { type: 40000, itemID: 1010001 },
      { color: "ui_1_dj_di_gray", icon: "blood_11_png", imgStar: "ui_icon_star_031" },
    ],
  ];
  // One cell takes all the records in turn, so the change from one kind of render to the next is
  // tested too.
  const render = cell();
  for (const [record, seen] of kinds) {
    render.data = record as never;
    expect(look(render)).toEqual(seen);
  }
});

test("A cell that is used again keeps nothing of its last content", () => {
  const render = cell();
  const { ui } = render;
  // Counts the listeners of all events on the cell's own component, but not those on its children.
  const listeners = () =>
    [...(ui as unknown as { listeners: Map<string, unknown[]> }).listeners].flatMap((entry) => entry[1])
      .length;
  // Two empty marks stand for the two usual pictures.
  const marked = { type: 30000, itemID: thing.id, count: 2, effect: 1, isMark: ["", ""] };
  render.data = marked;
  // Both are taken after the first entry, so that the count includes what a filled cell needs and
  // the clip can still be checked once the cell has dropped it.
  const [before, light] = [listeners(), render.light!];
  expect([light.x, light.parent, look(render).markLoader2]).toEqual([-6, ui, "ui_text_dj_jiaobiao_yueka"]);
  // Each type differs from the one before, which makes the cell dispose its render and create
  // another.
  for (const type of [60000, 10000, 70000, 30000]) render.data = { type, itemID: 10405, count: 5 };
  // A record without a type is shown as a hero as well, here with a level, which an item must not
  // inherit.
  render.data = { defId: 10405, power: 1, level: 60, star: 7 } as never;
  expect(look(render)).toMatchObject({ title: "60", imgStar: "StarMovie2" });
  render.data = { ...marked, effect: 0, isMark: ["one_png"] };
  // Title and stars of the hero must be gone, and the single mark must leave the second loader
  // empty.
  expect(look(render)).toEqual({
    markLoader1: "one_png",
    color: purple,
    icon: `${thing.img}_png`,
    labelBottom: "2",
  });
  expect([listeners(), light.disposed, "markLoader2" in look(render)]).toEqual([before, true, false]);
  render.data = null;
  // An empty cell keeps the grey background, which is the one for an unknown quality.
  expect([look(render), ui.data]).toEqual([{ color: "ui_1_dj_di_gray" }, null]);
});

test("A tap on a cell opens a description, but on a grey cell it goes through to what lies below", () => {
  // The table may have no such item, in which case its record is left out below.
  const choice = item.rows.find(({ usetype }) => usetype === ItemUseType.OPTIONAL_PROPS);
  const medal = { runeData: 1 };
  // Null means that the tap opens nothing, as for an entry with hideTips or an item that has no
  // row.
  const cases: [record: object, opened: unknown[] | null][] = [
    [{ type: 10000, itemID: 1002, count: 5 }, ["ItemTipsView", 1002, 5]],
    [{ type: 30000, itemID: thing.id, count: 5 }, ["ItemTipsView", thing.id, 5]],
    ...(choice
      ? [
          [{ type: 30000, itemID: choice.id, count: 1 }, ["ItemOptionalView", choice.id, 1]] as [
            object,
            unknown[],
          ],
        ]
      : []),
    [
      { type: 60000, itemID: 10405, level: 10, id: 5, cardStar: 6 },
      ["HeroManagementHeroInfo", { id: 5, defId: 10405, level: 10, star: 6 }],
    ],
    [{ type: 60000, itemID: 10405 }, ["HeroManagementHeroInfo", { id: null, defId: 10405 }]],
    [
      { type: 50000, itemID: 10405, count: 5 },
      ["HeroManagementHeroInfo", { id: null, defId: 10405, star: 5 }],
    ],
    [{ type: 70000, itemID: 3 }, ["Medalshowview", 3]],
    [{ type: 70000, itemID: 3, data: medal }, ["MedalDetailView", medal]],
    [{ type: 30000, itemID: thing.id, hideTips: 1 }, null],
    [{ type: 30000, itemID: 424242 }, null],
  ];
  const render = cell();
  for (const [record, opened] of cases) {
    // Only the first call is compared, so calls from the record before must be forgotten.
    vi.mocked(FairyGUI.open).mockClear();
    render.data = record as never;
    render.frame!.emit("touchTap");
    expect(vi.mocked(FairyGUI.open).mock.calls[0]?.[0] ?? null).toEqual(opened);
  }
  render.getGray(true);
  // The event is made by hand and passed straight to showTips, because the test must read
  // afterwards whether it was stopped.
  const tap = new EngineEvent("touchTap", render.frame!, null);
  render.showTips(tap);
  expect(tap.stopped).toBe(false);
});

test("Hero cells show the present skin, level, quality and stars", () => {
  // With the time fixed at 1000, a skin that ends at 999 is over, while an end of 0 means that it
  // stays.
  vi.spyOn(MyData, "serverTime", "get").mockReturnValue(1000);
  const render = bind<CardItemRender2>(CardItemRender2, "HeroCell");
  const seen = (record: object) => {
    render.data = record as never;
    return look(render);
  };
  // Nine stars are capped at six for the quality: 6 - 1 = 5, the red background.
  expect(seen({ defId: 10405, star: 9, level: 60 })).toMatchObject({
    title: "60",
    color: "ui_1_dj_di_red",
    imgStar: "StarMovie4",
  });
  // The level from resonance goes before the hero's own level.
  expect(seen({ defId: 10405, star: 9, level: 60, resonancelevel: 90 }).title).toBe("90");
  expect(seen({ defId: 10405, skinID: 1, skinEffectiveTime: 999 }).icon).toBe("hero10405_png");
  expect(seen({ defId: 10405, skinID: 1, skinEffectiveTime: 0 }).icon).toBe(`hero${Skin.rows[0].head}_png`);
  const legend = card.rows.find(({ isPaticle }) => isPaticle === 2)!;
  // By its five stars alone the hero would have quality 4; the mark in its row raises it to 6.
  expect(seen({ defId: legend.id, star: 5 }).color).toBe("ui_1_dj_di_colorful");
  render.data = null;
  expect((render.ui as Component & { empty: Component }).empty.visible).toBe(true);
});

test("A hero under contract shows the contract's hero, and an unspecified hero has a general portrait", () => {
  const contractMap = { 7: { sourceCardID: "7", targetHeroID: 30504 } };
  MyData.user = { json: { heroContract: { contractMap } } } as never;
  // This comes after the new user data, so that the service works with the contract of card 7.
  CardService.instance.updateHeroConstractMap();
  const render = bind<CardItemRender>(CardItemRender, "HeroCell");
  const head = (record: object) => {
    render.data = record as never;
    return [look(render).icon, render.ui.getController("isConstract")!.selectedIndex];
  };
  // Without a constractType, the contract counts. With 1, the player's own hero is shown although
  // the page for contracts stays selected.
  expect(head({ id: "7", heroID: 10405 })).toEqual(["hero30504_png", 1]);
  expect(head({ id: "7", heroID: 10405, constractType: 1 })).toEqual(["hero10405_png", 1]);
  expect(head({ id: "8", heroID: 10405 })).toEqual(["hero10405_png", 0]);
  // Eight stars share the portrait for six, the highest there is.
  expect(head({ heroID: 0, defaultStar: 8 })).toEqual(["hero_6_png", 0]);
  // This still reads the hero with eight stars from the last call.
  expect(look(render).color).toBe("ui_1_dj_di_red");
});
