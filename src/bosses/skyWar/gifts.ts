/*
 * Lets the player cheer for another player in the sky war, or pay for a cup or a rocket. Both
 * gifts go through offer, which checks the money and builds one closure, give, that sends the gift
 * and closes the dialog. It either runs give at once or hands it to the confirmation dialog as
 * onConfirm; MyData.warnKey, written when that dialog hides, decides which. The comment for all
 * players is sent from the callback of sendGift, not from the tap.
 */
import type {
  SkyGiftDrop as dropLayout,
  SkyWarGiftView as giftLayout,
  SkyWarPlayerInfoView as layout,
} from "#assets/ui/SkyWar/dialogs.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { COPY_OPT } from "#declarations/sharedWorlds.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { BarrageService } from "#social/comments/BarrageService.ts";
import type { CopyPlayer } from "../sharedCopy/CopyBattleView.ts";
import { sendGift } from "./requests.ts";

/** Cheers and gifts for other players in the sky war. */

const { SUPER_666, CUP, ROCKET } = COPY_OPT.SKY;

/**
 * For each gift: the rule with its price and reward, the texts for its name and for the comment that all players see,
 * and its popularity.
 */
const gifts = {
  [CUP]: { rule: Enumcommon.ID_190114, name: 27025, comment: 27007, popularity: 1 },
  [ROCKET]: { rule: Enumcommon.ID_190115, name: 27026, comment: 27009, popularity: 2 },
} as const;
type GiftKind = keyof typeof gifts;

/**
 * The price label, the confirmation text and the list of rewards all read the rule through this,
 * so they show the same gift. The price has to come first and the drop second.
 */
const ruleOf = (kind: GiftKind): [price: number, drop: number] => CommonConfig.getData(gifts[kind].rule);
/**
 * Both gifts share this key, so a choice made for the cup holds for the rocket too.
 */
const skipKey = "SkyWarGiftView";

/** A player in the world. */
export class SkyWarPlayerInfoView extends windowOf<
  typeof layout,
  "face" | "comLook" | "lblCupCost" | "lblRocketCost"
>("SkyWar/SkyWarPlayerInfoView", "DIALOG") {
  face = onChild(FacePanel);
  comLook = onChild(HeroGraphRender);
  lblCupCost = onChild(MoneyCostLabel);
  lblRocketCost = onChild(MoneyCostLabel);

  override onInit(): void {
    super.onInit();
    this.btn666.on("touchTap", this.cheer, this);
    this.btnCup.on("touchTap", () => this.offer(CUP), this);
    this.btnRocket.on("touchTap", () => this.offer(ROCKET), this);
    this.btnInfo.on(
      "touchTap",
      () => openScreen(WindowType.PlayerInfoView, [this.player.m_nPlayerID, this.player.m_strNickname]),
      this,
    );
  }

  private get player(): CopyPlayer {
    return this.data.playerInfo;
  }

  private get cheersLeft(): number {
    // Only the first of the two numbers is the limit. With a limit of 5 and 2 cheers sent, 3 are
    // left. Without copyPlayerInfo, no cheer counts as sent.
    const [most] = CommonConfig.getData(Enumcommon.ID_190113) as [number, number];
    return most - (this.data.copyPlayerInfo?._666 ?? 0);
  }

  override onLoad(): void {
    // The handler takes the count from this.data, not from the event, so copyPlayerInfo has to be
    // current there when the event comes.
    this.on(GameEvent.COPY_PLAYER_INFO_UPDATE, this.countCheers);
    for (const [label, kind] of [
      [this.lblCupCost, CUP],
      [this.lblRocketCost, ROCKET],
    ] as const)
      label.setItemData([0, MoneyType.DIADOM, ruleOf(kind)[0]]);
    const { m_nHead, m_nLevel, m_strNickname, m_strUnionName, m_nBattlePower, m_nAppearance } = this.player;
    this.comLook.load(R.getDBUrlByModelId(m_nAppearance));
    this.comLook.setScale(0.8);
    this.face.setHead(m_nHead);
    this.face.setLevel(m_nLevel);
    this.nameText.text = m_strNickname;
    this.teamText.text = m_strUnionName;
    this.fightValueText.text = overLength(m_nBattlePower);
    this.countCheers();
  }

  private countCheers(): void {
    this.lbl666Ltimes.setVar("value", this.cheersLeft);
  }

  /** Sends a comment to all players after the gift was given. */
  private tell(text: number, { m_nServerID, m_strNickname }: CopyPlayer): void {
    // The texts for the cheer and both gifts take the same four values in this order: server and
    // name of the giver, then server and name of the receiver.
    const words = lang(text, MyData.serverID, MyData.user.nickname, m_nServerID, m_strNickname);
    BarrageService.instance.sendBarrageMessage(FightTypeEnum.SKY_WAR, words);
  }

  private cheer(): void {
    if (this.cheersLeft <= 0) return;
    // Keeps the player of this moment for the callback, because this.data may hold another one
    // when the answer comes.
    const { player } = this;
    sendGift(SUPER_666, player.m_nPlayerID, () => {
      this.tell(27005, player);
      TipsViewSystem.show(lang(27006, player.m_strNickname));
    });
  }

  private offer(kind: GiftKind): void {
    const label = kind === CUP ? this.lblCupCost : this.lblRocketCost;
    // Relies on onLoad, which has given each label its price.
    if (!label.isEnough) return TipsViewSystem.show(lang(103));
    const { player } = this;
    // The answer may come after the window has closed, so the callback uses the player kept above
    // and none of the controls.
    const give = () => {
      sendGift(kind, player.m_nPlayerID, () => this.tell(gifts[kind].comment, player));
      // The window closes, because the effect of the gift plays in the world behind it.
      this.close();
    };
    // Holds what btnWarn showed when the confirmation dialog last closed. If it was selected, the
    // gift goes out with this tap.
    if (MyData.warnKey[skipKey]) give();
    else FairyGUI.open([WindowType.SkyWarGiftView, { type: kind, onConfirm: give }]);
  }
}
register("SkyWarPlayerInfoView", SkyWarPlayerInfoView);

class SkyGiftDrop extends cellOf<typeof dropLayout, ShowItem, "item">() {
  item = onChild(ShowItemRender);

  protected override dataChanged(): void {
    this.item.data = this.data;
    // A rate of 2550 shows as 25, because the rest of the division is dropped. A missing rate
    // shows as 0, and so does one below 100.
    this.lblRate.setVar("value", Math.trunc((this.data.rate ?? 0) / 100));
  }
}

/** Asks for a confirmation before the player pays for a gift. */
export class SkyWarGiftView extends windowOf<typeof giftLayout>("SkyWar/SkyWarGiftView", "DIALOG") {
  override onInit(): void {
    super.onInit();
    this.listDrop.itemRenderer = SkyGiftDrop;
    this.btnConfirm.on("touchTap", this.confirm, this);
  }

  override onLoad(): void {
    const kind: GiftKind = this.data.type;
    const [price, drop] = ruleOf(kind);
    // The popularity in gifts is a place in this list, not the amount itself: the cup reads place
    // 1 and the rocket place 2.
    const popularity = (CommonConfig.getData(Enumcommon.ID_190120) as number[])[gifts[kind].popularity]!;
    this.lblContent.text = lang(27018, price, lang(gifts[kind].name));
    this.lblContent2.text = lang(27024, popularity);
    this.listDrop.data = ItemMgr.getItemDataListByDrop(drop, false, [], true);
  }

  private confirm(): void {
    // This is give from offer, which also closes the player's dialog, so a confirmation takes away
    // both windows.
    this.data.onConfirm?.();
    this.close();
  }

  override onHide(): void {
    // Runs after a confirmation and also when the dialog is closed without one, so the state of
    // btnWarn is kept in both cases.
    MyData.warnKey[skipKey] = this.btnWarn.selected;
  }
}
register("SkyWarGiftView", SkyWarGiftView);
