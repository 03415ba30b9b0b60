import { classIfLoaded } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { code } from "#schema/HP_proto.ts";
import { loadMissing } from "#engine/resources/missing.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { MyClient } from "../MyClient.ts";
import { done, event, question, record } from "./forms.ts";

export const getItemArr = question(done(code.GET_BAG_C));
export const getMail = question(event(code.MAIL_INFO_C));

export const getTitleInfo = question(
  event(code.GAME_TITLE_LIST_C, [], {}, ({ useId, items }) => {
    const titleInfo = (MyData.user.json.titleInfo ??= {});
    titleInfo.current_title = useId;
    titleInfo.get_titles = items.map(({ id }) => id);
  }),
);

export const getWorldBossDailyGet = question(
  event(code.WORLD_BOSS_SUPPLY_C, [], {}, ({ items }) => {
    const armySoul = (MyData.user.json.armySoul ??= {});
    const states = (armySoul.dailyAwardMap ??= {});
    for (const { supplyId, status } of items) states[supplyId] = status;
  }),
);

export const getWorldChat = question(
  done(code.GET_CHAT_MSG_C, [], {}, (messages) => {
    const chat = serviceIfLoaded("ChatService");
    if (chat) {
      const { m_vecWorld, m_vecPrivate, m_vecRecruit, m_vecUnion, m_vecCross, m_vecSite } = messages;
      chat.worldChatArray = m_vecWorld;
      chat.personChatArray = m_vecPrivate;
      chat.getPersonHeadList();
      chat.recruitChatArray = m_vecRecruit;
      chat.unionChatArray = m_vecUnion;
      chat.crossChatArray = m_vecCross;
      chat.provinceChatArray = m_vecSite;
      chat.chatAllArray = [...m_vecWorld, ...m_vecRecruit, ...m_vecUnion, ...m_vecCross, ...m_vecSite];
    }
    EventMgr.dispatch(GameEvent.NEW_CHAT_LIST);
  }),
);

export const GetHuodongInfo = question(record(code.GET_ACTIVITY_LIST_C));

const steps = [getItemArr, getMail, getTitleInfo, getWorldBossDailyGet, getWorldChat, GetHuodongInfo];

/**
 * Requests what the login has not sent, one after another, and then enters the game. A refused step is skipped. After
 * every reconnection all this begins again, so if the connection is lost here, the steps simply stop.
 */
export function afterLoginOrCreateRole(): void {
  classIfLoaded("PreloadSystem")?.inst.showSmallLoading(true);
  ask(0);
}

function ask(step: number): void {
  const next = () => ask(step + 1);
  if (step < steps.length) MyClient.inst.whileEntering(() => steps[step]!(next, null, next));
  else enterGame();
}

let wasThere = false;

/**
 * While the player was disconnected, a new day may have begun, or a purchase may have been delivered, and no push has
 * reached him. So open screens load their data again, as they do at midnight.
 */
function enterGame(): void {
  EventMgr.dispatch(GameEvent.guide_open);
  classIfLoaded("PreloadSystem")?.inst.showSmallLoading(false);
  EventMgr.dispatch(GameEvent.ENTER_GAME);
  EventMgr.dispatch(GameEvent.LOGINED);
  if (wasThere) EventMgr.dispatch(GameEvent.CLIENT_NEW_DAY_UPDATE);
  loadMissing();
  wasThere = true;
}
