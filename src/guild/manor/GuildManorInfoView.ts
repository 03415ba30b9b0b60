/*
 * Shows a territory with its yield, its owner and its settlers, and lets the player settle, leave
 * or attack. On loading, the window draws what SkyWarService already holds and asks for fresh
 * data. The answer arrives in onNews, which sets the needed troops and whether the player has
 * joined, and fills the list with lines that carry the window's attack method. The buttons check
 * troops and energy against these values before anything is sent. Updates of the service redraw
 * the territory but not the settlers.
 */
import type {
  GuildManorInfoItem as itemLayout,
  GuildManorInfoMemberItemRender as memberLayout,
  GuildManorInfoView as layout,
} from "#assets/ui/Guild/GuildManorInfoView.ts";
import { FightService } from "#battle/fights/FightService.ts";
import { register } from "#declarations/classes.ts";
import { escapeMarkup } from "#engine/text/markup.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf, renderOf } from "#kit/renders/fromLayout.ts";
import { code } from "#schema/HP_proto.ts";
import type { HPMineFightOneDataRet, MineFightInfo, MineFightPlayerInfo } from "#schema/MineFight_proto.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { reserveOf } from "./reserves.ts";
import { SkyWarService } from "./SkyWarService.ts";
import { isContested, isCrowded } from "./territories.ts";

const isOwnLine = ({ playerId }: MineFightPlayerInfo) => playerId === MyData.user.id;
/**
 * The id 0 stands for no guild. Without this test, players without a guild would count as mates of
 * a player whose own guild id is 0.
 */
const isMate = ({ guildId }: MineFightPlayerInfo) => guildId !== 0 && guildId === Number(MyData.user.unionID);

/** The yield and the owner of a territory, with the button to settle there or to leave. */
class GuildManorInfoItem extends renderOf<typeof itemLayout>() {
  show(info: MineFightInfo): void {
    const row = SkyWarService.instance.getConfig(info.id)!;
    const { belongGuildId, belongGuildName, monopolizeGuildId, monopolizeGuildName, playerSize } = info;
    this.picture.url = `GuildManor/territory${row.id}`;
    this.icon.url = `${row.icon}_png`;
    this.yieldTxt.text = row.desc;
    this.pages.joined = SkyWarService.instance.userData?.ingMineId === row.id ? "yes" : "no";
    // A monopoly outranks an occupation, so a territory with both ids set is "monopolized". The
    // owner text below chooses in the same order.
    const isHeld = monopolizeGuildId ? "monopolized" : belongGuildId ? "occupied" : "free";
    // A territory that is not contested is "quiet", whatever guild ids it has.
    this.pages.state = isContested(row) ? isHeld : "quiet";
    // Guild names are escaped because they stand next to colour tags in the same text.
    this.holderTxt.text = monopolizeGuildId
      ? `${escapeMarkup(monopolizeGuildName)}[color=#ff9900]独占[/color]`
      : `${escapeMarkup(belongGuildName)}[color=#00ff00]占领[/color]`;
    // The three effects are independent: each shows its value from the configuration and is
    // switched on or off by its own condition.
    for (const [effect, isOn, value] of [
      [this.occupied, belongGuildId > 0, row.belongAdd],
      [this.monopolized, monopolizeGuildId > 0, row.monopolizeAdd],
      [this.crowded, isCrowded(row, playerSize), row.deBuffValue],
    ] as const) {
      effect.pages.on = isOn ? "yes" : "no";
      effect.valueTxt.setVar("value", value);
    }
  }
}

/**
 * What a cell needs to draw a settler and to attack. The window hands in the method, so the cell
 * does not have to know the window.
 */
interface Line {
  player: MineFightPlayerInfo;
  canFight: boolean;
  attack(player: MineFightPlayerInfo): void;
}

/** A player who has settled in the territory. */
class GuildManorInfoMemberItemRender extends cellOf<typeof memberLayout, Line, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    // Registered once but reads the data at the tap, so it hits the player that the cell shows at
    // that moment.
    this.btnAttack.on("touchTap", () => this.data.attack(this.data.player), this);
  }

  protected override dataChanged(): void {
    const { player, canFight } = this.data;
    const { playerId, name, guildName, combat, troops, playerLv, head = 0, picframe } = player;
    this.pages.own = isOwnLine(player) ? "yes" : "no";
    // The player's own line also passes isMate if the player has a guild, so it is excluded here
    // to mark it as own alone.
    this.pages.mate = isMate(player) && !isOwnLine(player) ? "yes" : "no";
    this.nameTxt.text = name;
    this.guildTxt.text = guildName || "无军团";
    this.combatTxt.text = overLength(combat);
    this.troopsBar.max = SkyWarService.instance.MAX_TROOPS;
    this.troopsBar.value = troops;
    this.face.setLevel(playerLv);
    this.face.setHead(head, true, playerId, name);
    this.face.setFaceKuang(picframe);
    this.btnAttack.visible = canFight;
    // Grayed for the player and mates. A tap that still gets through is refused by the window's
    // attack method with a reason.
    this.btnAttack.grayed = isOwnLine(player) || isMate(player);
  }
}

/** The window of a territory, with its settlers. */
export class GuildManorInfoView extends windowOf<typeof layout, "info">(
  "Guild/GuildManorInfoView",
  "DIALOG",
  { packages: ["GuildManor"] },
) {
  info = onChild(GuildManorInfoItem);
  /** The troops needed to settle or attack here. Undefined until the server has sent the territory. */
  private needs?: { joinTroops: number; fightTroops: number };
  /**
   * Whether the player is among the settlers of the last answer. An attack requires it.
   */
  private isJoined = false;

  override onInit(): void {
    super.onInit();
    this.memberList.itemRenderer = GuildManorInfoMemberItemRender;
    this.info.btnJoin.on("touchTap", this.settle, this);
    this.info.btnExit.on("touchTap", this.leave, this);
  }

  /**
   * Clears what belongs to the territory shown before, then draws the known data. The listeners
   * are set before the request, so they are ready for its answer.
   */
  override onLoad(): void {
    const { instance } = SkyWarService;
    const { mineId } = this.data;
    // Makes settle do nothing until the answer for this territory is there.
    this.needs = undefined;
    this.memberList.data = [];
    this.pages.empty = "no";
    this.countTxt.text = "";
    this.drawTerritory();
    this.on("SkyWarUserUpdate", this.drawTerritory);
    this.on("SkyWarCitysUpdate", this.drawTerritory);
    this.on(code.MINE_FIGHT_ONE_DATA_C, this.onNews);
    instance.net_getCityData(mineId);
  }

  private drawTerritory(): void {
    const info = SkyWarService.instance.citysData[this.data.mineId];
    // The service may not know the territory yet. The draw is repeated on its updates.
    if (!info) return;
    this.frame.title.text = SkyWarService.instance.getConfig(info.id)!.name;
    this.info.show(info);
  }

  /** The data of the territory that was shown before may arrive late. */
  private onNews({ params: { mineInfo, playerInfo } }: Event<HPMineFightOneDataRet>): void {
    if (mineInfo.id !== this.data.mineId) return;
    const row = SkyWarService.instance.getConfig(mineInfo.id)!;
    const canFight = isContested(row);
    // The configuration row serves as the needs, since it has both troop numbers.
    this.needs = row;
    this.isJoined = playerInfo.some(isOwnLine);
    // Passes the fresh territory on to the service, wrapped as a list of one.
    SkyWarService.instance.getCitysData({ mineFightInfos: [mineInfo] });
    // Counts the player too, if settled here and in a guild. Of 12 settlers with 5 of the guild,
    // the text says 5 and 7. Without a guild the count is 0 and everybody is among the others.
    const mates = playerInfo.filter(isMate).length;
    const sides = `/${row.debuffsNum}    我方军团：${mates}人   其他军团：${playerInfo.length - mates}人`;
    // The limit and the two sides are added for contested territories. Elsewhere the text ends
    // after the number of players.
    this.countTxt.text = `当前人数：${mineInfo.playerSize}${canFight ? sides : ""}`;
    const attack = (player: MineFightPlayerInfo) => this.attack(player);
    this.memberList.data = playerInfo.map((player): Line => ({ player, canFight, attack }));
    this.pages.empty = playerInfo.length ? "no" : "yes";
  }

  /**
   * Checks troops before energy and shows the first shortage. Nothing is sent unless both suffice.
   */
  private settle(): void {
    const { instance } = SkyWarService;
    if (!this.needs) return;
    const { joinTroops } = this.needs;
    if (reserveOf("troops").count < joinTroops) TipsViewSystem.show(`进入城市需要${joinTroops}兵力值`);
    else if (reserveOf("energy").count < instance.joinEnergy)
      TipsViewSystem.show(`进入城市需要${instance.joinEnergy}士气值`);
    else instance.net_fight(this.data.mineId, 0);
  }

  private leave(): void {
    SkyWarService.instance.net_exitCity();
    this.close();
  }

  /**
   * The needs are set here, because the lines that call this method are made in onNews after it
   * has stored them, and onLoad empties the list when it clears them.
   */
  private attack(player: MineFightPlayerInfo): void {
    const { attackEnergy } = SkyWarService.instance;
    const { fightTroops } = this.needs!;
    // The order decides which reason is shown if several apply: a player who has not joined and
    // lacks energy is told to enter the territory first.
    const refusals: [isRefused: boolean, reason: string][] = [
      [!this.isJoined, "必须进入领地才能进攻玩家"],
      [reserveOf("energy").count < attackEnergy, `至少需要${attackEnergy}士气值才能进攻玩家`],
      [reserveOf("troops").count < fightTroops, `至少需要${fightTroops}兵力值才能进攻玩家`],
      [isOwnLine(player) || isMate(player), "不能进攻自己人"],
    ];
    const refusal = refusals.find(([isRefused]) => isRefused);
    if (refusal) return TipsViewSystem.show(refusal[1]);
    FightService.instance.mineFight(this.data.mineId, player);
  }
}
register("GuildManorInfoView", GuildManorInfoView);
