import { findClass } from "#declarations/classes.ts";
import type { SdkStep } from "#declarations/player.ts";
import type { HPGetActivity201InfoRet, HPPushGetActivity201RecordInfo } from "#schema/Activity_proto.ts";
import type { BloodEquipData } from "#schema/BloodEquip_proto.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import type { ChatShareData, HPChatMsg } from "#schema/Chat_proto.ts";
import type {
  GuildInfo,
  HPGetGuildIntegralRankRet_GuildIntegralRankInfo as GuildRank,
} from "#schema/Guild_proto.ts";
import type { Values } from "#schema/message.ts";
import type { HPPushNotification } from "#schema/Notification_proto.ts";
import { findService } from "#shell/start/services.ts";

export interface ChatLists {
  worldChatArray: HPChatMsg[];
  recruitChatArray: HPChatMsg[];
  unionChatArray: HPChatMsg[];
  crossChatArray: HPChatMsg[];
  provinceChatArray: HPChatMsg[];
  chatAllArray: HPChatMsg[];
  personChatArray: HPChatMsg[];
  /** Finds the partners of the private messages. */
  getPersonHeadList(): void;
  updateWorldChatArray(message: HPChatMsg): void;
  updateUnionChatArray(message: HPChatMsg): void;
  updateCrossChatArray(message: HPChatMsg): void;
  updateProvince(message: HPChatMsg): void;
  updateAllChatArray(message: HPChatMsg): void;
  updateMarqueeArray(notice: HPPushNotification): void;
  /** What goes along with the next message. */
  shareDataList: Values<ChatShareData>[];
}

/** The packets of one family: red packets or gold bars. */
interface Packets {
  upMyRed(packet: unknown): void;
  upRecordList(record: unknown): void;
}

/** What requests and pushes ask of the screens, the services and the operator's bridge above them. */
interface Neighbours {
  // Screens and the operator
  PreloadSystem: { inst: { showSmallLoading(on: boolean): void } };
  TipsViewSystem: { power(now: number, before: number): void };
  PopupLabelService: { showsPower(power: number): boolean };
  SdkUtils: {
    chooseServerId: number | string;
    submitData(step: SdkStep, roleName?: string): void;
    submitChat(channel: number, text: string): void;
    pay(goods: string, order: string, amount: number, name: string, description: string): void;
  };
  OpenDataService: { setUserData(key: string, score: number): void };
  platform: {
    loginData?: { token: string };
    getPlayInfo(): { token?: string };
    loginGame(token: string | undefined, server: number, role: number, name: string): Promise<unknown>;
  };
  RedMgr: { updateValue(key: string, isLit: boolean): void };

  // Heroes and equipment
  NewCardService: {
    /** By the heroes' ids: what the server has sent, and what became of it. */
    cardServerDatas: Map<string, CardInfo>;
    cards: Map<string, unknown>;
    getServerCardInfo(card: CardInfo): void;
    takeAdditions(heroes: readonly { id: string }[]): void;
  };
  HeroManagementService: { upCompseRed(): void };
  HeroBagService: { checkHeroBagPieceRed(): void };
  HeroSkinService: {
    /** What is owned of each skin. */
    heroSkinidMap: ReadonlyMap<number, readonly unknown[]>;
    heroSkinIsNew: { skinId: number; isNew: boolean };
    updateHeoSKin(): void;
  };
  NewGodWeaponService: { checekGodWeaponRed(): void };
  BloodWeaponService: { updateBloodEquips(equips: BloodEquipData[], isNew: 0 | 1): void };
  BloodWeaponData: { updateBloodEquip(equip: unknown): void; deleteBloodEquip(equip: unknown): void };

  // Players among each other
  ChatService: ChatLists;
  MailService: { sendGetMailLstDelay(): void };
  UserInfoService: { saveNewTitleCache(title: number): void; checkTitleRed(): void };
  GuildService: {
    guldList: GuildInfo[];
    checkApplyRed(): void;
    checkZongBu(): void;
    checkArmyFight(): void;
    checkGuardRed(): void;
  };
  GuildData: { inst: { setSelectFlagId(flag: number): void } };
  RankServices: { unionRankData: GuildRank[]; checkRankRed(): void };
  ArmyData: { openArmySoul(open: boolean): void };
  KingRankData: { checkRed(): void };
  KingRankService: { chooseColor(color: number): void };

  // Fights and dungeons
  SuperBossData: {
    superBlood: number;
    getHeroList(): void;
    checkRed(): void;
    checkRewardRed(): void;
    checkActionRed(): void;
  };
  CrossBossService: { updateCopyInfo(record: object): void };
  TowerData: { checkRed(): void };
  SpaceCopyData: { checkRed(): void };
  ExpeditionBoxes: { checkRed(): void };

  // Tasks, activities and offers
  DailyTaskService: { checkRed(): void };
  AchievementService: { announce(task: number): void };
  BeStrongData: { checkRed(): void };
  ActivityService: { activityWithRecharge: number[]; challengeData: unknown };
  NewIconService: { sort(): void };
  WarBreakService: { updateWarBreakRed(): void };
  RedPData: Packets;
  RedOPData: Packets;
  WishingwellData: {
    inst(): {
      getMarketInfo(record: HPGetActivity201InfoRet): void;
      getBlackMarketLogs(record: HPPushGetActivity201RecordInfo): void;
    };
  };
}

/** The service or class of a name, at the moment of use. Nothing in a game without its feature. */
export function neighbour<Name extends keyof Neighbours>(name: Name): Neighbours[Name] | undefined {
  return neighbourNamed(name);
}

export function neighbourNamed(name: string): any {
  return findService(name) ?? findClass(name);
}
