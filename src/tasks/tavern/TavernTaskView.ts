/*
 * Lets the player put together a team for one intelligence task and send it out. The chosen heroes
 * live in `team`; the hero list, the places and the marks of the conditions are all derived from
 * it. Changing one hero updates a single list entry, while a new camp filter or the automatic
 * choice rebuilds the whole list. The conditions are checked again when the team is sent, so an
 * incomplete team may be on display at any time.
 */
import type {
  HeroListItem as heroLayout,
  RaceListItem as needLayout,
  SelectHeroListItem as placeLayout,
  TavernTaskView as layout,
} from "#assets/ui/TavernNewView/TavernTaskView.ts";
import { register } from "#declarations/classes.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { ArrayCollection } from "#kit/ArrayCollection.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import type { VoyageItem } from "#schema/Voyage_proto.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { rowOf } from "./TaskListItem.ts";
import { fittingTeam, hasStar, inOrder, isFit, type Need } from "./teams.ts";

/**
 * One entry of the hero list. `isChosen` is a copy of what `team` said when the entry was made, so
 * an entry is replaced when the choice changes.
 */
interface Candidate {
  hero: NewCardData;
  isChosen: boolean;
}

const HeroListItem = plainCell<typeof heroLayout>()(({ hero, isChosen }: Candidate) => ({
  ":hero": CardItemRender2,
  hero,
  "@lock": hero.isVoyage ? 0 : 1,
  "@button": isChosen ? 1 : 0,
}));

/** A place in the team, with a hero or empty. */
const SelectHeroListItem = plainCell<typeof placeLayout>()(({ hero }: { hero?: NewCardData }) => ({
  ":hero": CardItemRender2,
  hero,
  "@jiahao": hero ? 0 : 1,
}));

interface Wanted {
  icon: string;
  title: string;
  isMet: boolean;
}

const RaceListItem = plainCell<typeof needLayout>()(({ icon, title, isMet }: Wanted) => ({
  "icon.url": icon,
  "icon.grayed": !isMet,
  title,
  // Conditions that are met are gray, so that the open ones stand out.
  "title.grayed": isMet,
}));

/** The player chooses heroes for an intelligence task here and sends them out. */
export class TavernTaskView extends windowOf<typeof layout, "showItem" | "labelCost">(
  "TavernNewView/TavernTaskView",
  "DIALOG",
) {
  showItem = onChild(ShowItemRender);
  labelCost = onChild(MoneyCostLabel);
  /**
   * Heroes are compared by identity, also against those of the hero list. The service must
   * therefore hand out the same objects from `getCards` and `getNormalCards`.
   */
  private team: NewCardData[] = [];
  private candidates = new ArrayCollection<Candidate>();
  /** The camp whose heroes are listed, or 0 for all. */
  private camp = 0;

  private get task(): VoyageItem {
    return this.data;
  }
  /**
   * The camps come from the task itself, while star and team size come from its table row.
   */
  private get need(): Need {
    const { star, cardNum } = rowOf(this.task);
    return { camps: this.task.CampId, star, places: cardNum };
  }
  private get price(): number {
    return readEntry(rowOf(this.task).cost).count;
  }
  private get camps() {
    return [this.s1, this.s2, this.s3, this.s4, this.s5, this.s6];
  }

  override onLoad(): void {
    // The getters below look up the table row of the task, so without a task the window closes
    // before any of them is used.
    if (!this.task?.TaskId) return this.close();
    this.heroList.itemRenderer = HeroListItem;
    this.selectHeroList.itemRenderer = SelectHeroListItem;
    this.raceList.itemRenderer = RaceListItem;
    const { time, reward } = rowOf(this.task);
    this.timeTxt.text = lang(10, time / DateUtils.SECOND_PER_HOUR);
    this.showItem.data = readEntry(reward);
    this.labelCost.setItemData([0, MoneyType.XUANSHANGJIFEN, this.price]);
    this.fightBtn.title = lang(997);
    this.addClickListener(this.fightBtn, this.send);
    this.addClickListener(this.onKeyFightBtn, this.fill);
    this.onDisplayEvent(this.heroList, "itemTap", ({ data }) => this.tapHero(data));
    this.onDisplayEvent(this.selectHeroList, "itemTap", ({ data }) => this.tapMember(data));
    this.camps.forEach((button, index) => {
      // Camps are numbered from 1, so the first button stands for camp 1. 0 stays free for "no
      // filter".
      button.icon = R.getCardRaceBigIconURL(index + 1);
      this.addClickListener(button, () => this.filter(index + 1));
    });
    // Must come before `filter`, which builds the list entries from the team.
    this.team = [];
    this.filter(0);
  }

  // What is shown

  private filter(camp: number): void {
    // Tapping the selected camp again clears the filter: with camp 3 active, `filter(3)` gives 0.
    // `filter(0)` gives 0 in either case, which `onLoad` relies on.
    this.camp = camp === this.camp ? 0 : camp;
    this.camps.forEach((button, index) => (button.selected = index + 1 === this.camp));
    this.listHeroes();
  }

  private listHeroes(): void {
    const heroes = NewCardService.instance
      .getNormalCards()
      .filter(({ camp }) => !this.camp || camp === this.camp);
    // Chosen heroes of other camps drop out of the list but stay in the team, so the marks are
    // taken from `team` and return when the filter changes.
    this.candidates = new ArrayCollection(
      inOrder(heroes).map((hero) => ({ hero, isChosen: this.team.includes(hero) })),
    );
    this.heroList.data = this.candidates;
    this.heroList.scrollToItem(0);
    this.showTeam();
  }

  private showTeam(): void {
    const { team, need } = this;
    // Makes one entry for each place, not for each hero. With three places and two heroes, the
    // third entry has no hero and is drawn as empty.
    this.selectHeroList.data = Array.from({ length: need.places }, (_, place) => ({ hero: team[place] }));
    const star: Wanted = {
      icon: "ui://TavernNewView/ui_icon_qbrw_star_001",
      title: String(need.star),
      isMet: hasStar(team, need),
    };
    // These marks are for display. Whether the team may leave is decided by `isFit`, which counts
    // heroes.
    const camps = need.camps.map((camp): Wanted => ({
      icon: R.getCardRaceBigIconURL(camp),
      title: "",
      isMet: team.some((hero) => hero.camp === camp),
    }));
    this.raceList.data = [star, ...camps];
  }

  // The choice

  private tapHero({ data, cell }: ItemTap): void {
    ignoreSecondTap(cell);
    const { hero, isChosen } = data as Candidate;
    // The order of the checks matters: absent heroes are refused first, and removing comes before
    // the size check, so that a full team can still be changed.
    if (hero.isVoyage) return TipsViewSystem.show("该英雄已经在执行一个情报任务了");
    if (isChosen) return this.remove(hero);
    if (this.team.length >= this.need.places) return TipsViewSystem.show("不能在添加更多的英雄了");
    this.team.push(hero);
    this.mark(hero);
  }

  private tapMember({ index, cell }: ItemTap): void {
    ignoreSecondTap(cell);
    // Places and team share their indexes. An index past the last hero gives undefined, and the
    // tap on an empty place does nothing.
    const hero = this.team[index];
    if (hero) this.remove(hero);
  }

  private remove(hero: NewCardData): void {
    this.team = this.team.filter((other) => other !== hero);
    this.mark(hero);
  }

  /** Only updates one entry, so that the list does not scroll. */
  private mark(hero: NewCardData): void {
    // Gives -1 if the camp filter hides the hero, for example when he is removed by a tap on his
    // place. Then only the team needs drawing.
    const index = this.candidates.source.findIndex((candidate) => candidate.hero === hero);
    if (index >= 0) this.candidates.replaceItemAt({ hero, isChosen: this.team.includes(hero) }, index);
    this.showTeam();
  }

  private fill(): void {
    // Replaces whatever was chosen by hand. All cards are passed, because `fittingTeam` itself
    // drops absent heroes and those whose type is 0. The result may still miss some conditions;
    // only an empty one is reported here.
    this.team = fittingTeam(NewCardService.instance.getCards(), this.need);
    if (!this.team.length) TipsViewSystem.show("没有符合条件的英雄");
    // Several marks may have changed at once, so the list is rebuilt instead of calling `mark` for
    // one hero.
    this.listHeroes();
  }

  private send(): void {
    // The team is checked before the price, so a player who fails both is told about the team. A
    // score equal to the price is enough.
    if (!isFit(this.team, this.need)) return TipsViewSystem.show(lang(88));
    if (MyData.user.offerScore < this.price) return TipsViewSystem.show(lang(87));
    // Remembered for the callback, because `this.task` follows the data of the window.
    const { task } = this;
    const ids = this.team.map(({ id }) => id);
    // By the time of the answer, the window may show another task.
    net.DispatchExpeditionTask(task.TaskId, ids, () => this.task === task && this.close());
  }
}
register(WindowType.TavernTaskView, TavernTaskView);
