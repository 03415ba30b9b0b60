/*
 * Shows one throne with its holder, bonuses and lineup, and starts the fight for it. `setWinData`
 * stores who holds the throne, and the later steps read it from the fields. The lineup comes from
 * the monster tables, from the player's own saved setting or, for another player, from a request
 * that is answered later. The cards in that answer are also handed to the fight service with a
 * challenge. The times of protection and cooldown come from the shared throne record, and the
 * window is updated when they run out.
 */
import type { ThoneChallenge as layout } from "#assets/ui/Throne/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import type { playerInfo } from "#schema/SealKing_proto.ts";
import { getLevelConfigByLvId, getStarConfigByStarId } from "#services/heroes/heroTables.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { countDown } from "#shell/util/countDown.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { type Fighter, ThroneHeroItemRender } from "./ThroneHeroItemRender.ts";
import { guardOf, guardsOf, holderOf, secondsUntil, showHolder, throneRecord } from "./thrones.ts";

const type = FightTypeEnum.SEALKING_BATTLE;
const places = 6;

/** Converts a bonus like "201_2_150" to a text like "攻击 +15%". */
function bonusText(bonus: string): string {
  // In "201_2_150" the kind is 2 and the value counts thousandths, so 100 * 150 / 1000 gives 15%.
  // Kind 1 adds the plain number. An empty bonus has no kind and gives an empty text.
  const [attribute, kind, value] = bonus.split("_").map(Number);
  const name = JsonTableMgr.getByKey(ConfigType.attrType, attribute!)?.name ?? "";
  if (kind === 1) return `${name} +${value}`;
  return kind === 2 ? `${name} +${(100 * value!) / 1000}%` : "";
}

/** The player's lineup for fights about thrones. */
function ownFighters(): Fighter[] {
  const ids = String(MyData.getSetting(`${ClientSettingType.FIGHT_LINEUP}_${type}`) ?? "").split(",");
  // Only the first six ids count. An id without a hero yields an empty array, which `flatMap`
  // drops, so the lineup has no gaps.
  return ids.slice(0, places).flatMap((id) => {
    const hero = NewCardService.instance.getCardDataById(id);
    // A resonance level of 0 falls back to the hero's own level.
    return hero ? [{ id, defId: hero.defId, star: hero.star, level: hero.resonancelevel || hero.level }] : [];
  });
}

/** The window of a throne, with its holder and the button for a challenge. */
export class ThoneChallenge extends windowOf<typeof layout, "face" | "heroGraph">(
  "Throne/ThoneChallenge",
  "DIALOG",
) {
  face = onChild(FacePanel);
  heroGraph = onChild(HeroGraphRender);
  private isGuard = false;
  /** The id of the monster group or the player. */
  private holderId = 0;
  private seat = 1;
  private king: playerInfo | null = null;
  private cards: readonly CardInfo[] = [];

  override setWinData(isRobot?: number, holder = 0, seat = 1, king?: playerInfo): void {
    // The cards are emptied together with the change of holder. Otherwise a challenge before the
    // next answer would send the cards of the former holder.
    Object.assign(this, { isGuard: Boolean(isRobot), holderId: holder, seat, king: king ?? null, cards: [] });
  }

  override onInit(): void {
    super.onInit();
    this.herolist.itemRenderer = ThroneHeroItemRender;
    this.btnsure.on("touchTap", this.challenge, this);
  }

  override onLoad(): void {
    this.on("CLOSETHONECHALLENGE", () => this.close());
    // The player has lost the throne that the window shows.
    this.on(GameEvent.UPDATE_SEALKING, () => this.isOwn && this.close());
    const throne = JsonTableMgr.getByKey(ConfigType.ThroneRank, this.seat);
    this.frame.title.text = throne?.ThroneName ?? "";
    this.throne.url = `ui://Throne/throne${throne?.Quality ?? 1}`;
    this.bufflist.text = (throne?.SkillId ?? "").split(",").map(bonusText).join(" ".repeat(10));
    this.showWho();
    this.showTimes();
  }

  private get isOwn(): boolean {
    return !this.isGuard && this.holderId === MyData.user.id;
  }

  private showWho(): void {
    const { isGuard, holderId: holder, king } = this;
    const who = isGuard || !king ? guardOf(holder) : holderOf(king);
    // A monster group has a name of its own, which goes before the name of the hero that `guardOf`
    // picks. For a player this stays undefined.
    const group = isGuard ? JsonTableMgr.getByKey(ConfigType.monsterGroup, holder) : undefined;
    this.nameTxt.text = group?.name ?? who.name;
    this.fightTxt.text = who.power;
    showHolder(this.face, this.heroGraph, who);
    // Cleared first because another player's cards arrive later, and the former lineup would stay
    // visible until then.
    this.herolist.data = [];
    if (isGuard)
      this.herolist.data = guardsOf(holder).map(({ heroID: defId, star, lv: level }) => ({
        defId,
        star,
        level,
      }));
    else if (this.isOwn) this.herolist.data = ownFighters();
    else net.GetplayerCardInfo(holder, type, ({ CardInfo }) => this.showCards(holder, CardInfo));
  }

  private showCards(holder: number, cards: readonly CardInfo[]): void {
    // By now, the window may be closed or show another throne.
    if (!this.stage || holder !== this.holderId) return;
    // Kept as received for `challenge`, while the list gets only the id, star and level. A star or
    // level that the tables lack counts as 1.
    this.cards = cards;
    this.herolist.data = cards.map(({ DefId: defId, StarDefId, LvDefId }): Fighter => {
      const star = getStarConfigByStarId(StarDefId)?.star ?? 1;
      return { defId, star, level: Number(getLevelConfigByLvId(LvDefId)?.lv ?? 1) };
    });
  }

  private showTimes(): void {
    const record = throneRecord();
    // Seats count from 1 and the array from 0, so seat 3 reads `info[2]`. This needs the thrones
    // in the record to be in the order of their seats.
    const peace = record ? secondsUntil(record.info[this.seat - 1]!.protectTime) : 0;
    const rest = record ? secondsUntil(record.failCd) : 0;
    // The player's own throne is "own" even while it is protected, and a guard is "open" whatever
    // its time of protection.
    this.pages.page = this.isOwn ? "own" : !this.isGuard && peace > 0 ? "protected" : "open";
    // Both texts are emptied first, since a countdown below starts only for a time above zero.
    this.timeText1.text = this.timeText2.text = "";
    // The end of either countdown runs the whole method again, so the page and the button change
    // without a new request.
    const time = { format: "days", onEnd: () => this.showTimes() } as const;
    if (peace > 0) countDown(this.timeText1, { seconds: peace, text: "王位保护时间：${0}", ...time });
    this.btnsure.enabled = rest <= 0;
    if (rest > 0) countDown(this.timeText2, { seconds: rest, text: "挑战冷却时间 ${0}", ...time });
  }

  private challenge(): void {
    const { holderId, seat, isGuard, cards, king } = this;
    // For a guard `cards` is empty, and for another player it is empty until the answer has come.
    serviceNamed("FightService").SealKingBattle(holderId, seat, isGuard, cards, king);
  }
}
register("ThoneChallenge", ThoneChallenge);
