/*
 * Hands costOnce a player with prepared heroes and rows that cover levels, equipment, chips, blood
 * weapons, stars and the inheritance room. A row is a request name, a page in source text and the
 * steps that lead to the request. Steps shared by several rows are constants that build on each
 * other, so a change to a short path also changes the longer ones that spread it.
 */
import { costOnce, inTab, onPage } from "./costOnce.ts";

/** The heroes of the main lineup come before him in the list. */
const grown = "window.heroList.data?.findIndex(({ defId }) => defId === 10510)";
/**
 * The search for the hero is nested in the expression, so his place is worked out in the page and
 * not fixed here. If he is missing from the data, the index is -1.
 */
const hero = [`"NewHeroBagView"`, ["NewHeroBagView", `window.heroList.cellAt(${grown})`]] as const;
const more = [...hero, ["NewHeroDetailView", "window.btnMore"]] as const;
/**
 * The control is yielded only once coreName has a text. Until then the expression is falsy.
 */
const equipment = (control: string) =>
  onPage("HeroDetailView", `coreName?.text && window.viewStack.page.${control}`);
const chip = [...more, equipment("equip6.ui")] as const;
/**
 * Page 0 is used for raising stars, 1 for resolving and 2 for rebirth.
 */
const heroes = (page: number) => `["HeroManagementView", ${page}]`;
/**
 * The optional chain gives undefined while the loader has no page yet.
 */
const ofHeroes = (control: string) => ["HeroManagementView", `window.loaderPage?.page?.${control}`] as const;
/**
 * Fills one slot with material and confirms it. The first star row spreads this after opening
 * group 2 and again after group 3, which makes 2 × 3 = 6 steps before btnUpgrade.
 */
const chosen = [
  ["HeroItemSelectView", "window.btnOneKey"],
  ["HeroItemSelectView", "window.btnConfirm"],
] as const;
const bloodWeapon = [
  ...hero,
  ["NewHeroDetailView", inTab(2, "window.bloodWeapon.page?.itemList?.cellAt(0)")],
] as const;
/**
 * The buttons are looked up by name: but1 leads on to BloodWeaponRefineView, while but2 is the
 * last step for BLOOD_EQUIP_DRESS_C.
 */
const tipsButton = (name: string) =>
  ["BloodEquipTipsView", `window.listContent.child("ItemTipsButtonRender")?.child("${name}")`] as const;
const contract = (control: string) =>
  ["InheritanceRoomMainView", inTab(1, `window.viewStack.page?.${control}`)] as const;

/**
 * An addCard word holds the hero, the count, a further number and the stars: addCard_10401_3_1_4
 * adds three of hero 10401 with four stars. The star rows use up heroes from this list, so fewer
 * copies could leave a slot unfilled.
 */
const words = [
  // A hero with a skin, a chip and blood weapons, and the partner for the first bond
  "addCard_10510_1_40_9",
  "addCard_10511_1_1_5",
  "add_40000_3050001_20",
  // Heroes as material: one can rise from four stars, and one from three
  "addCard_10401_3_1_4",
  "addCard_10405_5_1_4",
  "addCard_10301_4_1_3",
  "addCard_20302_1_1_3",
  "addCard_20301_2_1_3",
];

costOnce({ account: "hunter", words }, [
  ["CARD_LV_UP_C", ...hero, onPage("NewHeroDetailView", "btnUpLevel")],
  ["EQUIP_NEW_ONE_KEY_C", ...hero, ["NewHeroDetailView", "window.btnEquipAll"]],
  ["GW_CLIENT_BAG_CARDLOCK", ...more, ["HeroDetailView", "window.btnLock"]],
  ["EQUIP_NEW_OPR_C", ...more, equipment("equip3.ui"), ["HeroEquipSelectView", "window.list.cellAt(0)"]],
  [
    "GW_CLIENT_SKIN_OPT",
    ...more,
    ["HeroDetailView", "window.btnSkin"],
    ["HeroSkinWearView", "window.list.cellAt(0)?.child('wearBtn')"],
  ],
  [
    "LIGHT_HERO_YOKE",
    ...hero,
    ["NewHeroDetailView", "window.heroYokeBtn"],
    ["HeroYokeView", "window.list.cellAt(0)?.child('btnActive')"],
  ],
  // Chips
  ["GW_CLIENT_CARD_DEGM_START", ...chip],
  [
    "GW_CLIENT_CARD_DEGM_UP",
    ...chip,
    ["HeroDetailGemTips", "window.btnUpgrade"],
    ["HeroDetailGemUpgradeView", "window.btnUpgrade"],
  ],
  [
    "GW_CLIENT_CARD_DEGM_CLEAR",
    ...chip,
    ["HeroDetailGemTips", "window.btnConvert"],
    ["HeroDetailGemConvertView", "window.btnConvert"],
  ],
  // Blood weapons
  ["BLOOD_EQUIP_REFINE_C", ...bloodWeapon, tipsButton("but1"), ["BloodWeaponRefineView", "window.btnRefine"]],
  [
    "BLOOD_EQUIP_REFINE_SAVE_C",
    ...bloodWeapon,
    tipsButton("but1"),
    ["BloodWeaponRefineView", "window.btnSave"],
  ],
  ["BLOOD_EQUIP_DRESS_C", ...bloodWeapon, tipsButton("but2")],
  // Stars
  [
    "CARD_STAR_UP_C",
    heroes(0),
    ...[2, 3].flatMap((group) => [ofHeroes(`listCostCard.cellAt(${group})`), ...chosen]),
    ofHeroes("btnUpgrade"),
  ],
  [
    "CARD_STAR_UP_C",
    `["NewHeroDetailView", { id: "1_1", defId: 20302, isBag: true }]`,
    ["NewHeroDetailView", inTab(1, "window.viewStack.page?.listCardSlot?.cellAt(1)")],
    ...chosen,
    onPage("NewHeroDetailView", "btnUpStar"),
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
  // The inheritance room
  [
    "OPEN_RESONANCE_CELL",
    `"InheritanceRoomMainView"`,
    onPage("InheritanceRoomMainView", "addBtn"),
    ["TipsFrameView", "window.btnConfirm"],
  ],
  [
    "GW_HERO_CONSTRACT",
    `"InheritanceRoomMainView"`,
    contract("heroList?.cellAt(0)"),
    contract("signBtn"),
    ["CostConfirmFrame", "window.btnConfirm"],
  ],
  [
    "GW_HERO_CONSTRACT_RETUEN",
    `"InheritanceRoomMainView"`,
    contract("fireBtn"),
    ["ConfirmView", "window.btnConfirm"],
  ],
]);
