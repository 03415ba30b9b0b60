import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { PopupLabelService } from "#home/notices/PopupLabelService.ts";
import { done } from "#net/requests/forms.ts";
import { code } from "#schema/HP_proto.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { R } from "#shell/ui/R.ts";
import { GameLocalStorage } from "#shell/util/GameLocalStorage.ts";
import { loadUnseen } from "#shell/util/unseen.ts";
import { experienceAfter, experienceOf } from "./experience.ts";
import { NewTitles } from "./NewTitles.ts";
import * as otherHeroes from "./otherHeroes.ts";

/** The kinds of decorations. The tables use these numbers. */
export enum LookKind {
  title = 1,
  frame = 2,
  bubble = 3,
}

const lookTables = {
  [LookKind.title]: ConfigType.title,
  [LookKind.frame]: ConfigType.picframe,
  [LookKind.bubble]: ConfigType.chatbox,
};

export enum ModelRequest {
  wear = 1,
  unlock = 2,
}

/** The number of the effect with the text "形象更换". */
const modelStamp = 7;

const useTitle = done(code.GAME_TITLE_USE_C, ["id"]);
const useFrame = done(code.CHANGE_HEAD_FRAME_C, ["newHeadFrame"]);
const useBubble = done(code.CHANGE_CHAT_BOX, ["chatBox"]);
const askForModel = done(code.APPERAANCE_OP, ["type", "id"]);

/** The service of the player's profile: level, currencies, volumes and decorations. */
export class UserInfoService extends BaseService {
  static get ins(): UserInfoService {
    return services.get(this);
  }

  private readonly newTitles = new NewTitles();

  override onInit(): void {
    EventMgr.addEventListener(GameEvent.ENTER_GAME, this.onEnterGame, this);
    for (const event of [GameEvent.cardMapIDResult, code.PUSH_PLAYER_ATTR_CHANGE])
      EventMgr.addEventListener(event, this.checkUserHeadRed, this);
    EventMgr.addEventListener(GameEvent.GET_TITLE, this.onTitles, this);
  }

  private onEnterGame(): void {
    this.loadSoundSetting();
    this.onTitles();
    MyData.recordNewCard = loadUnseen("NewHead", MyData.user.json.headIDMap ?? []);
    this.checkUserHeadRed();
  }

  private onTitles(): void {
    this.loadNewTitleCache();
    this.checkTitleRed();
  }

  // Level and money

  /** The experience needed for a level. By default, the player's own level. */
  getUserExpByLevel(level = MyData.user.level): number {
    return experienceOf(level, JsonTableMgr.getList(ConfigType.playerLv) ?? []);
  }

  /** Adds experience before the server sends the new value. A new level only comes from the server. */
  getUserLevelByExp(gain: number): void {
    const levels = JsonTableMgr.getList(ConfigType.playerLv) ?? [];
    MyData.user.exp = experienceAfter(gain, MyData.user, levels);
  }

  /** The currencies on the player's page. */
  getBaseResourceList(): { url: string; name: string; count: unknown }[] {
    const currencies: number[] = CommonConfig.getData(Enumcommon.ID_130001) ?? [];
    return currencies.map((id) => ({
      url: R.getMoneyIcon(id) ?? "",
      name: R.getMoneyName(id),
      count: MoneyService.instance.getMoneyValue(id),
    }));
  }

  // Volumes. The server stores them in percent

  saveSoundSetting(): void {
    const { musicVolume, soundVolume } = SoundMgr.inst;
    saveVolume(GameLocalStorage.usermusicvalue_1, musicVolume);
    saveVolume(GameLocalStorage.usermusicvalue_2, soundVolume);
  }

  loadSoundSetting(): void {
    const music = MyData.getSetting(GameLocalStorage.usermusicvalue_1);
    const sound = MyData.getSetting(GameLocalStorage.usermusicvalue_2);
    if (music) SoundMgr.inst.musicVolume = Number(music) / 100;
    if (sound) SoundMgr.inst.soundVolume = Number(sound) / 100;
  }

  // Heads

  getFaceList(): TableRow<"head">[] {
    const heads: number[] = MyData.user.json.headIDMap ?? [];
    return heads.map((id) => JsonTableMgr.getByKey(ConfigType.head, id)!).filter(Boolean);
  }

  checkUserHeadRed(): void {
    RedMgr.updateValue("V_CHANGE_HEAD", MyData.recordNewCard.length > 0);
  }

  checkRed(): void {
    this.checkUserHeadRed();
  }

  // Frames and bubbles

  /** The default frame that every player has. */
  get defaultPicframeCfg(): TableRow<"picframe"> | undefined {
    return JsonTableMgr.getList(ConfigType.picframe)?.[0];
  }

  /** The frame that others see. When its time is over, it is the default one. */
  get picframeID(): number {
    const { picframeID: own, picframeTime } = MyData.user;
    const end = Math.ceil(picframeTime);
    const isOver = end !== 0 && end <= MyData.serverTime;
    return own > 0 && !isOver ? own : (this.defaultPicframeCfg?.id ?? 0);
  }

  getPicframeActiveRemainTime(frame: number): number {
    return remainingUntil(MyData.user.json.picframe?.[frame]);
  }

  getChatBubbleActiveRemainTime(bubble: number): number {
    return remainingUntil(MyData.user.json.chatBubble?.bubbleMap?.[bubble]);
  }

  /** All frames, starting with those that the player has. */
  getPicframeConfigSort(): TableRow<"picframe">[] {
    const frames = JsonTableMgr.getList(ConfigType.picframe) ?? [];
    return ownFirst(frames, ({ id }) => this.getPicframeActiveRemainTime(id) >= 0);
  }

  getChatBubbleData(): TableRow<"chatbox">[] {
    const bubbles = JsonTableMgr.getList(ConfigType.chatbox) ?? [];
    return ownFirst(bubbles, ({ id }) => this.getChatBubbleActiveRemainTime(id) >= 0);
  }

  /** The server confirms the change with a push. */
  sendPicframe(frame: number): void {
    useFrame(frame);
  }

  sendChatBubble(bubble: number): void {
    useBubble(bubble, () => EventMgr.dispatch(GameEvent.CHATBOX_CHANGE));
  }

  getUserInfoConfigByType<Kind extends LookKind>(
    kind: Kind,
    id: number,
  ): TableRow<(typeof lookTables)[Kind]> | undefined {
    const table = lookTables[kind];
    return table && JsonTableMgr.getByKey(table, id);
  }

  // Titles

  getTitleList(type = 1): (TableRow<"title"> & { isOpen: 0 | 1 })[] {
    const owned: number[] = MyData.user.json.titleInfo?.get_titles ?? [];
    const titles = JsonTableMgr.getTypeList(ConfigType.title, "title_type", type) ?? [];
    return titles.map((row) => Object.assign(Object.create(row), { isOpen: owned.includes(row.id) ? 1 : 0 }));
  }

  /** 0 takes off the present title. */
  sendChangeTitle(title: number): void {
    useTitle(title, () => {
      (MyData.user.json.titleInfo ??= {}).current_title = title;
      EventMgr.dispatch(GameEvent.CHANGE_TITLE);
    });
  }

  /** The new titles that the player has not looked at yet. */
  get newTitleList(): readonly number[] {
    return this.newTitles.ids;
  }

  saveNewTitleCache(title: number): void {
    this.newTitles.add(title);
  }

  loadNewTitleCache(): void {
    this.newTitles.load();
  }

  /** Called when the player has seen the titles of a type. */
  updateNewTitleCache(type: number): void {
    this.newTitles.removeType(type);
  }

  checkTitleRed(): void {
    this.newTitles.showRedDots();
  }

  // The player's figure

  changeModel(request: ModelRequest, model: number): void {
    askForModel(request, model, () => {
      if (request === ModelRequest.wear) PopupLabelService.instance.showSuccessEffect(modelStamp);
      EventMgr.dispatch(GameEvent.PLAYER_MODEL_CHANGE);
    });
  }

  // Other players' heroes

  readonly getHeroEquipByIndex = otherHeroes.getHeroEquipByIndex;
  readonly getHeroEquipLastFour = otherHeroes.getHeroEquipLastFour;
  readonly sendLookHero = otherHeroes.sendLookHero;
}

function saveVolume(key: string, volume: number): void {
  // Because of rounding, 0.29 × 100 is a little less than 29.
  const percent = String(Math.floor(volume * 100 + 1e-6));
  if (MyData.getSetting(key) !== percent) MyData.saveSetting(key, percent);
}

/** The remaining seconds. 0 means without end. −1 means that the player doesn't have it, or that its time is over. */
function remainingUntil(end: number | undefined): number {
  if (end === undefined) return -1;
  if (end <= 0) return 0;
  const left = end - MyData.serverTime;
  return left > 0 ? left : -1;
}

function ownFirst<Row>(rows: readonly Row[], isOwn: (row: Row) => boolean): Row[] {
  return [...rows.filter((row) => isOwn(row)), ...rows.filter((row) => !isOwn(row))];
}

register("UserInfoService", UserInfoService);
declare module "#declarations/classes.ts" {
  interface Classes {
    UserInfoService: typeof UserInfoService;
  }
}
