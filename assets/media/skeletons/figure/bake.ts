import type { BoneKeys } from "#engine/skeleton/format.ts";
import { keysThrough } from "../curves.ts";
import { type Bones, type Grip, solve } from "./rig.ts";
import type { Stance } from "./stance.ts";

/** Makes the keys of all bones from the stances of all frames. `wind` blows the hair and the cape back. */
export function bake(
  build: Bones,
  grip: Grip,
  stances: Stance[],
  isLoop: boolean,
  wind: number,
): Record<string, BoneKeys> {
  const turns = stances.map((stance) => solve(build, grip, stance));
  const streams = trail(build, stances, isLoop, wind);
  const bones: Record<string, BoneKeys> = {};
  const add = (bone: string, channel: keyof BoneKeys, values: number[]) => {
    const keys = keysThrough(values, channel === "rotation" ? 0.7 : 0.35);
    if (keys.length > 1 || keys[0]![1]) (bones[bone] ??= {})[channel] = keys;
  };
  for (const bone of Object.keys(turns[0]!)) {
    add(bone, "rotation", unwound(turns.map((turn) => turn[bone]!)));
  }
  add(
    "cape",
    "rotation",
    streams.map((angle, frame) => angle - stances[frame]!.lean),
  );
  add(
    "tail",
    "rotation",
    streams.map((angle, frame) => angle * 0.8 - stances[frame]!.lean - turns[frame]!.head!),
  );
  add(
    "figure",
    "x",
    stances.map((stance) => stance.x),
  );
  add(
    "figure",
    "y",
    stances.map((stance) => stance.y),
  );
  add(
    "hips",
    "x",
    stances.map((stance) => stance.hipX),
  );
  add(
    "hips",
    "y",
    stances.map((stance) => stance.hipY),
  );
  return bones;
}

/** Capes follow the movement of the shoulders with a delay and swing further. */
function trail(build: Bones, stances: Stance[], isLoop: boolean, wind: number): number[] {
  const shoulderAt = ({ x, hipX, lean }: Stance) => x + hipX + Math.sin((lean * Math.PI) / 180) * build.trunk;
  const places = stances.map(shoulderAt);
  const angles = stances.map(() => wind);
  let angle = wind;
  let speed = 0;
  for (let round = isLoop ? 3 : 1; round; round--) {
    for (let frame = 1; frame < stances.length; frame++) {
      const drag = Math.min(Math.max((places[frame]! - places[frame - 1]!) * 4, -50), 50);
      speed = (speed + (wind + drag - angle) * 0.12) * 0.78;
      angles[frame] = angle += speed;
    }
    if (isLoop) angles[0] = angle;
  }
  return angles;
}

/** Chooses the shorter direction of the rotation from each frame to the next. */
function unwound(angles: number[]): number[] {
  let before = angles[0]!;
  return angles.map((angle) => (before = angle - Math.round((angle - before) / 360) * 360));
}
