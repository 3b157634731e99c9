"""What people call out: no words, but a mouth, a breath and a mood."""
from synth import *

VOWELS = dict(a=(780, 1250, 2600), e=(500, 1850, 2550), i=(310, 2250, 3000), o=(480, 880, 2500), u=(340, 760, 2350))
LOUD = (1, .55, .22)

# Pitch in hertz, size of the mouth, tremble, roughness.
VOICES = dict(woman=(205, 1.16, .01, .15), man=(118, 1.0, .01, .25), old=(165, 1.06, .05, .3), tough=(88, .9, .01, .6))

# Syllables, their length, pitch at the start, at the highest point and at the end, force.
MOODS = dict(
    greeting=("somebody who likes you", (3, 5), .16, (1.0, 1.35, 1.18), .4),
    alarm=("somebody who has seen you", (3, 5), .13, (1.5, 1.75, 1.2), .8),
    runout=("somebody who runs from you", (5, 8), .10, (1.7, 2.2, 1.9), .7),
    attack=("somebody who goes for you", (2, 3), .15, (1.25, 1.5, .85), 1.0),
)


def consonant(rng, size):
    """A puff between two closed lips, or a hiss."""
    seconds = rng.uniform(.02, .05)
    kind = rng.integers(3)
    puff = band(noise(seconds, rng), *((300, 1200), (1800, 4000), (3500, 8000))[kind], 1)
    return fade(puff * size, .002, .012)


def call(voice, mood):
    base, mouth, tremble, rough = VOICES[voice]
    _, (fewest, most), pace, (start, top, end), force = MOODS[mood]

    def render(rng, _):
        lengths = pace * rng.uniform(.75, 1.35, rng.integers(fewest, most + 1))
        lengths[-1] *= 1.7
        gaps = rng.uniform(.015, .05, len(lengths))
        seconds = float((lengths + gaps).sum()) + .05
        t = clock(seconds)
        peak = rng.uniform(.25, .7)
        tune = np.interp(t / seconds, [0, peak, 1], [start, top, end])
        pitch = base * tune * (1 + .03 * drift(seconds, rng, 5) + tremble * np.sin(2 * np.pi * 6.5 * t) + (.05 * np.sin(2 * np.pi * 9 * t) if mood == "runout" else 0))
        throat = low(saw(pitch, seconds), 2600 + 2500 * force, 1) + .05 * noise(seconds, rng)
        throat = drive(throat, 1 + 3 * rough * force)
        said = {name: sum(gain * band(throat, f * mouth * .88, f * mouth * 1.12, 1) for f, gain in zip(places, LOUD)) for name, places in VOWELS.items()}

        wave, at, last = np.zeros(len(t)), 0.0, ""
        hisses = []
        for length, gap in zip(lengths, gaps):
            last = rng.choice([name for name in VOWELS if name != last])
            hisses.append((consonant(rng, .12 + .1 * force), at))
            at += gap
            shape = np.interp(t, [at, at + .025, at + length * .55, at + length], [0, 1, .8, 0])
            wave += said[last] * shape
            at += length
        return mix((wave, 0), *hisses)

    return render


SOUNDS = [Sound(f"{voice}_{mood}", f"{voice}: {MOODS[mood][0]}", call(voice, mood), variations=3, loudness=-19) for voice in VOICES for mood in MOODS]
