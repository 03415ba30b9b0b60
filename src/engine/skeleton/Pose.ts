import { type Animation, type Armature, perBone, perSlot, type Track } from "./Armature.ts";

const fullTurn = 2 * Math.PI;

/** Where the bones of one display are at a moment. The arrays are reused, so that moving allocates nothing. */
export class Pose {
  /** The numbers of the pose, laid out as in `Armature.rest`. */
  readonly numbers: Float32Array;
  /** The matrix of each bone in the skeleton: a, b, c, d, x, y. */
  readonly matrices: Float32Array;
  /** By how many radians the game turns each bone, on top of the animation. */
  readonly turns: Float32Array;
  private readonly before: Float32Array;
  private fadeTime = 0;

  constructor(private readonly armature: Armature) {
    this.numbers = armature.rest.slice();
    this.before = armature.rest.slice();
    this.turns = new Float32Array(armature.boneNames.length);
    this.matrices = new Float32Array(armature.boneNames.length * 6);
  }

  turn(bone: number, angle: number): void {
    if (bone >= 0) this.turns[bone] = angle;
  }

  /** Lets the bones glide from their present places into the next animation. */
  fade(duration: number): void {
    this.fadeTime = duration;
    this.before.set(this.numbers);
  }

  /** Takes the pose of an animation at a time. `played` is the time since the fade began. */
  set(animation: Animation | null, time: number, played: number): void {
    const { numbers, armature } = this;
    numbers.set(armature.rest);
    if (animation) for (const track of animation.tracks) numbers[track.index] = valueAt(track, time);
    if (played < this.fadeTime) this.mix(played / this.fadeTime);
    this.moveBones();
  }

  private mix(share: number): void {
    const { numbers, before, armature } = this;
    const count = armature.boneNames.length * perBone;
    for (let index = 0; index < count; index++) {
      let way = numbers[index] - before[index];
      // Rotations go the shorter way round.
      if (index % perBone === 0) way -= Math.round(way / fullTurn) * fullTurn;
      numbers[index] = before[index] + way * share;
    }
  }

  private moveBones(): void {
    const { numbers, matrices, armature, turns } = this;
    const { parents } = armature;
    for (let bone = 0; bone < parents.length; bone++) {
      const from = bone * perBone;
      const to = bone * 6;
      const rotation = numbers[from] + turns[bone];
      const x = numbers[from + 1];
      const y = numbers[from + 2];
      const scaleX = numbers[from + 3];
      const scaleY = numbers[from + 4];
      const cos = Math.cos(rotation);
      const sin = Math.sin(rotation);
      if (parents[bone] < 0) {
        matrices[to] = cos * scaleX;
        matrices[to + 1] = sin * scaleX;
        matrices[to + 2] = -sin * scaleY;
        matrices[to + 3] = cos * scaleY;
        matrices[to + 4] = x;
        matrices[to + 5] = y;
        continue;
      }
      const parent = parents[bone] * 6;
      const a = matrices[parent];
      const b = matrices[parent + 1];
      const c = matrices[parent + 2];
      const d = matrices[parent + 3];
      matrices[to] = (a * cos + c * sin) * scaleX;
      matrices[to + 1] = (b * cos + d * sin) * scaleX;
      matrices[to + 2] = (c * cos - a * sin) * scaleY;
      matrices[to + 3] = (d * cos - b * sin) * scaleY;
      matrices[to + 4] = a * x + c * y + matrices[parent + 4];
      matrices[to + 5] = b * x + d * y + matrices[parent + 5];
    }
  }

  alphaOf(slot: number): number {
    return this.numbers[this.armature.boneNames.length * perBone + slot * perSlot];
  }

  /** The index of the slot's picture among the armature's pictures, or −1. */
  pictureOf(slot: number): number {
    return this.numbers[this.armature.boneNames.length * perBone + slot * perSlot + 1];
  }
}

function valueAt({ times, values, eases }: Track, time: number): number {
  let next = 0;
  while (next < times.length && times[next] <= time) next++;
  if (next === 0) return values[0];
  if (next === times.length) return values[next - 1];
  const from = next - 1;
  const progress = (time - times[from]) / (times[next] - times[from]);
  const easing = eases[from];
  return values[from] + (values[next] - values[from]) * (easing ? easing(progress) : progress);
}
