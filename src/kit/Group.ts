/*
 * Fits its own box around its members and passes its moves, visibility and alpha on to them.
 * Changes of a member reach `measure` as events, while a move of the group goes the other way
 * through `moveMembers`. Both ways share the flag `measuring`, which stops one from setting off
 * the other in a circle.
 */
import { DisplayObject, Veil } from "#engine/DisplayObject.ts";
import { around } from "#engine/geometry.ts";

/** Shows, moves and measures several children of a component together; it draws nothing itself. */
export class Group extends DisplayObject {
  readonly members: DisplayObject[] = [];
  private lastX = 0;
  private lastY = 0;
  private measuring = false;

  constructor() {
    super();
    this.touchable = false;
    this.on("moved", this.moveMembers, this);
    this.on("visibleChanged", () => {
      for (const member of this.members) this.veilMember(member);
    });
  }

  add(member: DisplayObject): void {
    this.members.push(member);
    member.on("sizeChanged", this.measure, this);
    member.on("moved", this.measure, this);
    member.on("visibleChanged", this.measure, this);
    // This first box counts hidden members too, while `measure` leaves them out.
    this.take(this.members);
    this.veilMember(member);
  }

  private veilMember(member: DisplayObject): void {
    const { measuring } = this;
    // Keeps a "visibleChanged" that the veil causes from measuring the group again.
    this.measuring = true;
    member.veil(Veil.group, !this.visible);
    this.measuring = measuring;
  }

  /** Takes its place and size from the visible members. */
  measure(): void {
    const shown = this.members.filter((member) => member.visible);
    // With no member visible, the last box stays as it is.
    if (!this.measuring && shown.length) this.take(shown);
  }

  private take(members: readonly DisplayObject[]): void {
    const { x, y, width, height } = around(
      members.flatMap((member) => [
        { x: member.x, y: member.y },
        { x: member.x + member.width * member.scaleX, y: member.y + member.height * member.scaleY },
      ]),
    );
    this.lastX = x;
    this.lastY = y;
    this.measuring = true;
    this.setPosition(x, y);
    this.setSize(width, height);
    this.measuring = false;
  }

  private moveMembers(): void {
    if (this.measuring) return;
    // Moved from a `lastX` of 10 to 25, the group shifts every member by 15, hidden ones too.
    const [dx, dy] = [this.x - this.lastX, this.y - this.lastY];
    this.lastX = this.x;
    this.lastY = this.y;
    this.measuring = true;
    for (const member of this.members) member.setPosition(member.x + dx, member.y + dy);
    this.measuring = false;
  }

  override get alpha(): number {
    return super.alpha;
  }
  override set alpha(value: number) {
    super.alpha = value;
    for (const member of this.members) member.alpha = value;
  }
}
