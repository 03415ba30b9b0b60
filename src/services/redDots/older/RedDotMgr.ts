import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ItemBagType } from "#declarations/items.ts";
import { TaskState } from "#declarations/tasks.ts";
import { TriggerConditionType } from "#declarations/triggers.ts";
import { TaskType } from "#schema/Const_proto.ts";
import type { TaskData } from "#schema/Task_proto.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { BagData } from "../../items/BagData.ts";
import { TriggerService } from "../../triggers/TriggerService.ts";

const weapons = () => serviceIfLoaded("NewGodWeaponService");

const isFinished = ({ state }: TaskData) => state === TaskState.finished;
const blocks = () => MyData.user.json ?? {};

/**
 * The older red dots, from before `RedMgr`: each method tells whether a feature has something for the player. The game
 * itself no longer uses them. Some return 1 and 0.
 */
export class RedDotMgr {
  // Others

  static getMailRedDot(): boolean {
    return serviceIfLoaded("MailService")?.hasReciveMail() ?? false;
  }

  static getChatRedDot(): boolean {
    return MyData.worldChatUnreadCount !== 0;
  }

  static setChatRedDot(count: number): void {
    MyData.worldChatUnreadCount = count;
  }

  static getFriendRedDot(): boolean {
    return MyData.friendMap.some(({ ReceiveGift, recv }) => ReceiveGift || recv === 1);
  }

  /** The player can search for a boss to share with friends. */
  static getFriendTreasureRedDot(): boolean {
    const last: number | undefined = blocks().friendSys?.searchTreasureTime;
    const pause = JsonTableMgr.getList(ConfigType.friend)?.[0]?.treasureTime ?? Infinity;
    return last !== undefined && MyData.serverTime - last >= pause;
  }

  /** Whether there is a ranking in which the player has worshipped nobody today. */
  static getWorshipRedDot(): boolean {
    return this.getWorshipTabRedDot().includes(0);
  }

  static getWorshipTabRedDot(): (number | undefined)[] {
    const { barrierRank, battlePowerRank, stageRank, unionRank } = blocks().worship ?? {};
    return [barrierRank, battlePowerRank, stageRank, unionRank];
  }

  // Tasks

  static getTaskRedDot(): boolean {
    return MyData.getTaskDataInfoByType(TaskType.ACHIEVEMENT).some(isFinished);
  }

  static singGodWeaponTaskCompleteRedDot(weapon: number): boolean {
    return (
      weapons()
        ?.getUnlockTaskByGodWeaponId(weapon)
        .some(({ sData }) => isFinished(sData)) ?? false
    );
  }

  /** The tasks of all weapons that the player has, and of the next one. */
  static allGodWeaponTaskCompleteRedDot(): boolean {
    const rows = JsonTableMgr.getList(ConfigType.artifactUnLock) ?? [];
    const known = rows.slice(0, (weapons()?.getUnLockGodWeaponsCount() ?? 0) + 1);
    return known.some(({ id }) => this.singGodWeaponTaskCompleteRedDot(id));
  }

  static levelRedDot(value: number, target: number): number {
    return Number(value / target >= 1);
  }

  // The bag

  /** Whether there are enough pieces for a hero. */
  static bagPieceRedDot(): number {
    const bag = BagData.inst();
    const pieces = bag.GetItemByType(ItemBagType.CARD_DEBRIS);
    return Number(pieces.some(([, { itemID, count }]) => count >= bag.GetPieceMaxNum(itemID)));
  }

  // Payments

  static rechargeWelfareGiftRedDot(): boolean {
    return !blocks().welfarePackage?.buyMap?.[1];
  }

  static rechargeDailyShopRedDot(): boolean {
    return !blocks().dailyShop?.buyMap?.[1];
  }

  static rechargeRedDot(): number {
    return Number(this.rechargeWelfareGiftRedDot() || this.rechargeDailyShopRedDot());
  }

  static everydayRechargeRedDot(): number {
    const { dailyPay = 0, dailyPayReward = 0 } = blocks().recharge ?? {};
    const pay = JsonTableMgr.getList(ConfigType.fristRechargeDaily)?.[0]?.pay ?? Infinity;
    return Number(dailyPay >= pay && !dailyPayReward);
  }

  /** Whether a reward for a day since the first payment was not taken. */
  static fristRechargeRedDot(): number {
    const series = Object.values(blocks().recharge?.loginMap ?? {});
    return Number(series.some((one) => one && (one.rewardMap?.length ?? 0) < one.loginDays));
  }

  // Things that become available with days, time and stages

  static sginRedDot(): number {
    return Number(MyData.user.loginDays > (blocks().signIn?.signInCount ?? 0));
  }

  static explorationBossAwardRedDot(): number {
    const taken: number = MyData.mainFBInfo?.ingAwardId ?? 0;
    const rows = JsonTableMgr.getList(ConfigType.mainFbReachReward) ?? [];
    return Number(rows.some(({ reached }) => reached > taken && MyData.user.barrierID > reached));
  }

  /** The next reward for online time. */
  static onlineRedDot(): number {
    const rows = JsonTableMgr.getList(ConfigType.onlinePrize) ?? [];
    const next = rows.findIndex(({ id }) => !blocks().onlineReward?.idMap?.[id]);
    if (next < 0) return 0;
    const value = rows.slice(0, next + 1).reduce((sum, { cd }) => sum + cd, 0);
    const online = { type: TriggerConditionType.USER_ONLINE_SECONDS, key: 0, value };
    return Number(TriggerService.instance.getConditionStatus(online));
  }
}

register("RedDotMgr", RedDotMgr);
