/*
 * Tests the sound manager with fake sounds placed in the asset cache. Playing one adds a channel
 * to a shared set, from which the tests read what is audible and how loud. Requested sounds begin
 * only after a frame and a promise turn, so the tests wait for that before they look.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { frames } from "#engine/frames.ts";
import { loadMissing } from "#engine/resources/missing.ts";
import type { Sound } from "#engine/sound/Sound.ts";
import { AssetAdapter } from "#shell/resources/AssetAdapter.ts";
import { SoundMgr } from "./SoundMgr.ts";

/** The sounds that are playing now. */
const heard = new Set<{ name: string; volume: number; stop: () => void; end: () => void }>();

function soundNamed(name: string): Sound {
  // The clip may change the channel's volume later, and the set shows it. Calling end only reports
  // the end to the clip; it is stop that takes the channel out of the set.
  const play = (_times: number, volume: number, onEnd: () => void) => {
    const channel = { name, volume, stop: () => void heard.delete(channel), end: onEnd };
    heard.add(channel);
    return channel;
  };
  return { play } as unknown as Sound;
}

/**
 * Two channels with the same name would show as one entry, so the tests play different names
 * together.
 */
const volumes = () => Object.fromEntries([...heard].map(({ name, volume }) => [name, volume]));
const manager = SoundMgr.inst;

/** Lets requested sounds begin. */
async function begin(): Promise<void> {
  frames.step(1);
  await Promise.resolve();
}

// All tests share one manager. Clips and volumes are reset here, but muting is not, so a test that
// turns sound off must turn it on again.
beforeEach(() => {
  heard.clear();
  for (const name of ["city_mp3", "fight_mp3", "tap_mp3"]) AssetAdapter.cache[name] = soundNamed(name);
  manager.stopMusic();
  manager.stopAllSound();
  manager.volume = 0.5;
});

test("Sounds that start while sound is off are silent until it is turned on", async () => {
  manager.openSound = false;
  manager.playSound("tap_mp3");
  manager.playMusic("city_mp3", 0.5);
  await begin();
  // The music has 0.5 * 0.5 = 0.25. Setting its volume to 0.6 below drops the scale, so it becomes
  // 0.6 and not 0.3.
  expect(volumes()).toEqual({ tap_mp3: 0, city_mp3: 0.25 });
  manager.soundVolume = 0.8;
  expect(volumes().tap_mp3).toBe(0);
  manager.openSound = true;
  manager.musicVolume = 0.6;
  expect(volumes()).toEqual({ tap_mp3: 0.8, city_mp3: 0.6 });
});

test("A sound is removed when it ends or fails to load, and one stopped early never plays", async () => {
  AssetAdapter.cache.lost_mp3 = undefined;
  for (const name of ["tap_mp3", "lost_mp3"]) manager.playSound(name);
  await begin();
  expect(manager.soundStack.clips.size).toBe(1);
  for (const channel of heard) channel.end();
  expect([manager.soundStack.clips.size, heard.size]).toEqual([0, 0]);
  // The stop comes before the sound has begun, so the clip must not start it afterwards.
  manager.playSound("tap_mp3");
  manager.stopAllSound();
  await begin();
  expect(heard.size).toBe(0);
});

test("New music fades in after the old one, and the same music simply continues", async () => {
  manager.fadeMusic("city_mp3");
  for (let time = 0; time < 300; time += 50) frames.step(50);
  expect(volumes()).toEqual({ city_mp3: 0.5 });
  // Set up after the first fade, so that the single call counted at the end is the one for
  // fight_mp3.
  const play = vi.spyOn(manager.musicStack, "playURL");
  manager.fadeMusic("city_mp3");
  manager.fadeMusic("fight_mp3");
  frames.step(50);
  // Halfway through the 100 ms fade out, 0.5 has fallen to 0.25.
  expect(volumes()).toEqual({ city_mp3: 0.25 });
  // Changing the volume in the settings during the fade has to last.
  manager.musicVolume = 0.9;
  for (let time = 0; time < 300; time += 50) frames.step(50);
  expect(volumes()).toEqual({ fight_mp3: 0.9 });
  expect(play).toHaveBeenCalledTimes(1);
});

test("Music that failed to load starts after a reconnection, unless other music was chosen by then", async () => {
  const names = ["sea_mp3", "wood_mp3"];
  for (const name of names) AssetAdapter.cache[name] = undefined;
  for (const name of names) {
    manager.playMusic(name);
    await begin();
  }
  // Both sounds can be loaded now, but choosing wood_mp3 has stopped the clip that waited for
  // sea_mp3.
  for (const name of names) AssetAdapter.cache[name] = soundNamed(name);
  loadMissing();
  await begin();
  expect(volumes()).toEqual({ wood_mp3: 0.5 });
});
