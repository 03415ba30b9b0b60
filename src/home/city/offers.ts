import { ConfigType } from "#declarations/ConfigType.ts";
import { HomeIconListType } from "#declarations/screens.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { guarded } from "#engine/errors.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import type { IconEntry } from "../icons/HomeIconRender.ts";
import { IconService } from "../icons/IconService.ts";
import { NewIconService } from "../icons/NewIconService.ts";

const { listIcon4 } = HomeIconListType;
/** The list with the free draws of ten. It has no place of its own on the screen. */
const crazyTen = 211;
const unlimitedDraw = 322;

const worldBoss: IconEntry = {
  id: 208,
  name: "世界首领",
  icon: "event_208_png",
  open: ModuleId.SOLDIER,
  click: "view:WorldBossView,0",
  red: "V_SOLDIER",
};

const superBoss: IconEntry = {
  id: 218,
  name: "超凡首领",
  icon: "event_218_png",
  open: ModuleId.SUPER_BOSS,
  click: "view:WorldBossView,2",
  red: "V_SUPER_BOSS",
};

const crossServer: IconEntry = {
  id: 700,
  name: "跨服时空",
  icon: "event_700_png",
  open: ModuleId.CROSS_BOSS,
  click: "view:CrossServerListView",
  red: "M_CROSS_SERVER",
};

/** Limited recruitments, from the table `iconInfo`: the one for new players, and the one for everybody. */
const recruitments = [9, 213];
const assistant = 211;
const expedition = 214;
/** The guild war has an icon for each phase. Only one of them exists at a time. */
const guildWar = [601, 602, 603];

/**
 * Activities that are not in `limitActivity`, where their numbers belong to other activities: the second week of a new
 * server with the kill cube, and both kinds of red packets.
 */
const ownTimes = [7, 212];
const redPackets = [14, 10];

/** The row of the window for a theme, and the list that contains the theme's running activities. */
const [theme, themeList] = [301, 310];

const activities = () => serviceNamed("ActivityService");
const iconIf = (id: number, isThere: () => unknown) => () => (isThere() ? iconOf(id) : []);

/**
 * The icons below the activities. Permanent ones come first, in the order in which they open, so that each keeps its
 * place. Temporary ones come at the end. Only the world boss is shown before the player can fight it.
 */
const offers: readonly (() => IconEntry[])[] = [
  () => [worldBoss],
  () =>
    NewIconService.instance.getIconListCollection(listIcon4).map((icon) => ({ ...icon, red: "M_ACTIVE_12" })),
  freeDraws,
  () => iconOf(assistant),
  () => ifOpen(superBoss),
  () => iconOf(expedition),
  ...guildWar.map((id) => iconIf(id, () => IconService.instance.hasIcon(id))),
  () => ifOpen(crossServer),
  iconIf(theme, () => activities().getActivityListByType(themeList).length),
  ...recruitments.map((id) => iconIf(id, () => MyData.limitActivity[id])),
  ...[...ownTimes, ...redPackets].map((id) => iconIf(id, () => activities().getActivityLeftTime(id) > 0)),
];

/** An offer that can't be read is left out. Without its icons, the city could not open at all. */
export function offersOfCity(): IconEntry[] {
  if (!MyData.user) return [];
  return offers.flatMap((offer) => {
    let icons: IconEntry[] = [];
    guarded("An offer of the city", () => (icons = offer()));
    return icons;
  });
}

const ifOpen = (offer: IconEntry) => (OpenService.instance.checkOpen(offer.open) ? [offer] : []);

/** The icon for a row of the table `iconInfo`, if its module is open. */
function iconOf(id: number): IconEntry[] {
  const row = JsonTableMgr.getByKey(ConfigType.iconInfo, id);
  if (!row || !OpenService.instance.checkOpen(row.openid)) return [];
  const { name, icon, click, red_type: red } = row;
  return [{ id, name, icon, click, red }];
}

function freeDraws(): IconEntry[] {
  const unlimited = serviceNamed("UnlimitDrawService");
  const isCrazy = NewIconService.instance.getIconListCollection(crazyTen).length > 0;
  // Without its icon, the dot has to be off as well. Otherwise it would still turn on the dot of the city.
  const isWaiting = !isCrazy && unlimited.canDraw && OpenService.instance.checkOpenWuXian(unlimitedDraw);
  RedMgr.updateValue("M_ACTIVE_33", isWaiting);
  if (isCrazy)
    return [{ id: 11, name: "疯狂十连", icon: "event_333_png", click: "view:Activ300", red: "M_ACTIVE_211" }];
  if (unlimited.isOpen) {
    const page = { click: "view:FreeThreeHundredRecruitView", open: unlimitedDraw };
    return [{ id: 11, name: "无限抽卡", icon: "event_11_png", red: "M_ACTIVE_33", ...page }];
  }
  if (MyData.user.json.draw_100_award) return [];
  return [{ id: 11, name: "招募盛宴", icon: "event_209_png", click: "view:UnlimitDrawRewardView" }];
}
