import { findClass } from "#declarations/classes.ts";
import type { SdkStep } from "#declarations/player.ts";
import type { HPGetActivity201InfoRet, HPPushGetActivity201RecordInfo } from "#schema/Activity_proto.ts";
import type { BloodEquipData } from "#schema/BloodEquip_proto.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import type { HPChatMsg } from "#schema/Chat_proto.ts";
import { services } from "#shell/start/services.ts";

/** What requests and pushes ask of the screens, the services and the operator's bridge above them. */
interface Neighbours {
  PreloadSystem: { showSmallLoading(on: boolean): void };
  SdkUtils: {
    chooseServerId: number | string;
    submitData(step: SdkStep, roleName?: string): void;
  };
  platform: {
    loginData?: { token: string };
    getPlayInfo(): { token?: string };
    loginGame(token: string | undefined, server: number, role: number, name: string): Promise<unknown>;
  };
  ChatService: {
    worldChatArray: HPChatMsg[];
    recruitChatArray: HPChatMsg[];
    unionChatArray: HPChatMsg[];
    crossChatArray: HPChatMsg[];
    provinceChatArray: HPChatMsg[];
    chatAllArray: HPChatMsg[];
    personChatArray: HPChatMsg[];
    /** Finds the partners of the private messages. */
    getPersonHeadList(): void;
  };

  NewCardService: {
    /** By the heroes' ids: what the server has sent, and what became of it. */
    cardServerDatas: Record<string, CardInfo>;
    cards: Record<string, unknown>;
    getServerCardInfo(card: CardInfo): void;
  };
  BloodWeaponService: { updateBloodEquips(equips: BloodEquipData[], isNew: 0 | 1): void };
  RankServices: { checkRankRed(): void };
  ActivityService: { activityWithRecharge: number[] };
  NewIconService: { sort(): void };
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
  const type = findClass(name);
  return type && (services.get(type) ?? type);
}
