import { classIfLoaded } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { GameTitleAddResp } from "#schema/GameTitle_proto.ts";
import { code } from "#schema/HP_proto.ts";
import type { HPPushRechargeRight, PushFreeVipInfo } from "#schema/Player_proto.ts";
import type { ShowItems } from "#schema/Reward_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { onceHome } from "#shell/start/onceHome.ts";
import { serviceIfLoaded, serviceNamed } from "#shell/start/services.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { dropOf } from "../requests/rewards.ts";
import { listen } from "./listen.ts";

/** Pushes about what the player gains and buys. */
export function listenToOffers(): void {
  listen(code.SHOW_ITEM_S, onShowItems);
  listen(code.GAME_TITLE_ADD_S, onTitles);
  listen(code.PUSH_FREE_VIP_DATA, (record, event) => {
    keepFreeVip(record);
    EventMgr.dispatch(GameEvent.UPDATEFREEVIP, event);
  });
  listen(code.DATA_NOTIFY_S, ({ Type }) => {
    if (Type === 1) EventMgr.dispatch(GameEvent.RECHARGE_SUCCESS);
    if (Type === 2) EventMgr.dispatch(GameEvent.VIPGIFTBUY_SUCCESS);
  });
  listen(code.PUSH_RECHARGE_RIGHT, onRights);
  listen(code.PUSH_RECHARGE_WINDOWS, () => {
    MyData.isOpenVipZhanShi = true;
    FairyGUI.open(WindowType.SuperVipView);
  });
  listen(code.ACTIVITY_402_INFO, (record) => EventMgr.dispatch(GameEvent.UPDATEACTIVITY402INFO, record));
}

/** Marks gains that are shown by the screen that has requested them. */
const shownElsewhere = 1;
/** The kind of drops that are shown one after another. */
const gain = 0;
/** In milliseconds: until then, a lesson that begins when the city opens has closed all other windows. */
const lessonStart = 1000;

function onShowItems({ showType, Items }: ShowItems): void {
  if (showType === shownElsewhere || !Items.ShowItems.length) return;
  const drop = { dropType: gain, ...dropOf(Items.ShowItems) };
  const show = () => EventMgr.dispatch(GameEvent.dropDataResult, drop);
  if (MyData.wasHome) return show();
  // Gained before the player came.
  const wait = () => serviceNamed("NoticeService").onceFree(show);
  onceHome(() => TimerManager.ins().doTimer(lessonStart, 1, wait));
}

function onTitles({ items }: GameTitleAddResp): void {
  // During the login, the player's record follows and contains the title.
  if (!MyData.user) return;
  const { json } = MyData.user;
  const owned: number[] = ((json.titleInfo ??= {}).get_titles ??= []);
  const titles = serviceIfLoaded("UserInfoService");
  for (const { id } of items) {
    if (!owned.includes(id)) owned.push(id);
    titles?.saveNewTitleCache(id);
  }
  titles?.checkTitleRed();
}

function keepFreeVip({ level, exp }: PushFreeVipInfo): void {
  const opened = level > 0 || exp > 0 ? 1 : 0;
  Object.assign((MyData.user.json.poorVIP ??= {}), { level, exp, opened });
}

/** A player who has both privileges finds nothing new there. */
const privileges = [3, 4];

function onRights({ rechargeRightData }: HPPushRechargeRight): void {
  for (const right of rechargeRightData) MyData.rechargeRightData[right.id] = right;
  if (privileges.every((id) => MyData.rechargeRightData[id]))
    classIfLoaded("RedMgr")?.updateValue("V_PRIVILEGE", false);
  EventMgr.dispatch(GameEvent.UPDATERECHARGERIGHT);
}
