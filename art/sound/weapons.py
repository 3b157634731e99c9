"""What each weapon says when it attacks, hits and is loaded. The files lie beside its model and bear its name."""
from effects import blow, clank, debris, scuff, shot, thump, vary, whoosh
from synth import *

SOUNDS = []


def say(weapon, what, use, render, loudness):
    SOUNDS.append(Sound(f"{weapon}_{what}", use, lambda rng, i: render(rng), loudness=loudness))


# --- shots: a gun like any other, and what only this one is -----------------------------------------

def chirp(start, end, seconds=0.09):
    return sine(glide(seconds, start, end, seconds / 4), seconds) * fall(seconds, seconds, 0.004)


def bell(freq, seconds=0.9):
    return modes(seconds, [(freq * m, seconds * t, a) for m, t, a in ((1, 1, 1), (2.0, .7, .5), (2.98, .5, .4), (4.1, .3, .25), (5.4, .2, .15))], 0.0004)


def board(freq, seconds=0.2):
    return modes(seconds, [(freq, seconds * .7, 1), (freq * 1.72, seconds * .5, .6), (freq * 2.9, seconds * .3, .4)], 0.0004)


def beam(rng, start, end, seconds, half=0.04, buzz=2.4):
    """Light that hits the air: a tone that falls and growls."""
    pitch = glide(seconds, start * vary(rng, .03), end, half)
    tone = np.sin(2 * np.pi * phase(pitch, seconds) + sine(pitch * 1.498, seconds) * buzz * fall(seconds, seconds)) * fall(seconds, seconds * .9, 0.0015)
    zap = sweep(noise(0.12, rng), glide(0.12, start * 3, 1200, 0.02), 2.5, "band") * fall(0.12, 0.08)
    return mix(0.9 * tone, 0.5 * zap, 0.6 * thump(0.2, 240, 70, 0.12))


def horn(wave):
    """Through a speaking trumpet."""
    return mix(0.55 * wave, 0.8 * band(wave, 380, 620, 1), 0.6 * band(wave, 900, 1500, 1))


def pump(rng):
    return mix(clank(rng, 820, .12), (0.5 * scuff(.09, rng, 900, 4000, .12, .02), .02), (clank(rng, 1020, .13), .13))


def full_stop(rng):
    gather = sine(glide(0.07, 300, 5200, 0.02), 0.07) * line(0.07, (0, 0), (.07, 1)) ** 2
    crack = shot(rng, 1.0, 14000, 0.30, 1.5)
    return mix(0.15 * gather, (drive(mix(crack, 1.3 * thump(0.9, 150, 32, 0.8, 0.001), 0.5 * beam(rng, 5200, 60, 0.7, 0.03)), 1.5), 0.06))


def cork(rng):
    pop = sine(glide(0.16, 900, 190, 0.012), 0.16) * fall(0.16, 0.09, 0.0006)
    neck = modes(0.3, [(232, .16, 1), (470, .10, .5), (1180, .04, .3)])
    fizz = 0.22 * grains(0.7, 150, rng, 3000, 9000, 0.004, weight=lambda v: v ** 1.8)
    return drive(mix(1.5 * pop, 0.9 * neck, 0.5 * scuff(0.05, rng, 900, 6000, 0.02, 0.0003), (fizz, 0.03)), 1.6)


def candle(rng):
    tube = mix(1.3 * thump(0.5, 210, 58, 0.32, 0.001), 0.6 * modes(0.4, [(148, .3, 1), (297, .22, .6), (451, .16, .4)]))
    flame = sweep(noise(1.2, rng, -2), line(1.2, (0, 900), (.12, 5200), (1.2, 1100)), 0.9) * line(1.2, (0, 0), (.05, 1), (.35, .6), (1.2, 0)) ** 1.3
    whistle = sine(line(1.1, (0, 1700), (.7, 2900), (1.1, 2500)) * (1 + 0.012 * sine(31, 1.1)), 1.1) * line(1.1, (0, 0), (.15, 1), (1.1, 0)) ** 1.5
    return drive(mix(tube, 0.75 * flame, (0.16 * whistle, 0.08)), 1.6)


SHOTS = dict(
    Gull9=(-18.5, lambda r: mix(shot(r, 0.15, 9500, 0.10, 0.6), (0.10 * chirp(2300, 1350), 0.05), (0.16 * clank(r, 1900), 0.045))),
    Magistrate=(-17, lambda r: mix(shot(r, 0.5, 8500, 0.17, 0.9), (0.5 * board(330), 0.004), (0.2 * clank(r, 1300), 0.10))),
    Paperweight=(-17, lambda r: mix(shot(r, 0.65, 7600, 0.18, 0.9), (0.3 * board(520, .12), 0.05), (0.2 * clank(r, 900, .14), 0.06))),
    SewingMachine=(-20, lambda r: mix(shot(r, 0.1, 10500, 0.055, 0.25), (0.35 * clank(r, 2600, .03), 0.02), (0.25 * clank(r, 3300, .03), 0.05))),
    Doorbell=(-17, lambda r: mix(shot(r, 0.9, 8200, 0.20, 0.8), (0.20 * bell(1318.5), 0.05))),
    TownCrier=(-17, lambda r: mix(horn(shot(r, 1.0, 7800, 0.24, 1.0)), (0.22 * pump(r), 0.42))),
    NightPorter=(-17.5, lambda r: mix(shot(r, 0.9, 8800, 0.18, 0.7), (0.25 * grains(0.2, 16, r, 3400, 7800, 0.04, tonal=0.9), 0.06))),
    Ferryman=(-18, lambda r: mix(shot(r, 0.6, 10500, 0.15, 0.6), (0.22 * board(240, .14), 0.03))),
    Surveyor=(-18.5, lambda r: mix(shot(r, 0.4, 13500, 0.11, 0.5), (0.14 * clank(r, 2100, .04), 0.04))),
    Carousel=(-20, lambda r: shot(r, 0.25, 10500, 0.05, 0.15)[:samples(0.35)]),
    Sunlamp=(-19, lambda r: drive(mix(beam(r, 1500, 190, 0.34, 0.05, 3.4), 0.16 * bell(2093, 0.25)), 1.5)),
    Ruler=(-21, lambda r: drive(mix(beam(r, 3900, 420, 0.22, 0.03), (0.5 * sine(glide(0.3, 150, 330, 0.09), 0.3) * fall(0.3, 0.3), 0.0)), 1.4)),
    FullStop=(-16, full_stop),
    CorkGun=(-18, cork),
    Birthday=(-17, candle),
)
for name, (level, make) in SHOTS.items():
    say(name, "shot", "shot", make, level)


# --- loading: as long as it takes in the game; the hand is away at a seventh and back at six tenths --

def magazine(rng, seconds, pitch=1.0):
    away, back = 0.14 * seconds, 0.62 * seconds
    slide = mix(clank(rng, 1250 * pitch, .07), (0.35 * scuff(0.10, rng, 1400, 6000, 0.14, 0.02), 0.01), (1.3 * clank(rng, 980 * pitch, .12, .9), 0.115))
    return mix((0.6 * clank(rng, 1750 * pitch, .06), away), (0.25 * scuff(0.12, rng, 900, 4200, 0.14, 0.03), away + 0.02),
               (clank(rng, 760 * pitch, .10, .8), back), (0.5 * thump(0.1, 210, 120, 0.06), back), (slide, 0.8 * seconds))


def cylinder(rng, seconds):
    drops = [(0.3 * bell(4200 * vary(rng, .2), 0.12), (0.2 + 0.02 * k) * seconds) for k in range(6)]
    spin = [(0.3 * clank(rng, 2600, .03), 0.72 * seconds + 0.028 * k * (1 + 0.05 * k)) for k in range(8)]
    return mix((0.7 * clank(rng, 1500, .06), 0.12 * seconds), *drops, (0.8 * clank(rng, 900, .09), 0.62 * seconds), *spin, (1.1 * clank(rng, 1100, .10, .9), 0.92 * seconds))


def shells(count):
    def render(rng, seconds):
        row = [(mix((clank(rng, 1120, .07), 0.02), (0.6 * clank(rng, 1650, .05), 0.08)), (0.45 + 0.36 * k / count) * seconds) for k in range(count)]
        return mix((0.5 * clank(rng, 900, .08), 0.13 * seconds), *row, (1.1 * pump(rng), 0.84 * seconds))
    return render


def battery(rng, seconds):
    hum = sine(glide(0.4 * seconds, 90, 880, 0.1), 0.4 * seconds) * line(0.4 * seconds, (0, 0), (0.3 * seconds, 1), (0.4 * seconds, 0))
    return mix((0.6 * clank(rng, 1900, .05), 0.14 * seconds), (clank(rng, 1300, .07), 0.62 * seconds), (0.25 * hum, 0.6 * seconds))


def bottle(rng, seconds):
    squeak = np.sin(2 * np.pi * phase(line(0.22, (0, 620), (.22, 940)) * (1 + 0.05 * sine(43, 0.22)), 0.22)) * line(0.22, (0, 0), (.1, 1), (.22, 0))
    return mix((0.6 * board(300, .12), 0.14 * seconds), (0.35 * squeak, 0.60 * seconds), (board(210, .2), 0.72 * seconds), (0.5 * clank(rng, 1000), 0.88 * seconds))


def fuse(rng, seconds):
    match = scuff(0.35, rng, 2200, 9000, 0.32, 0.02)
    return mix((0.5 * board(260, .15), 0.14 * seconds), (0.5 * scuff(0.25, rng, 400, 2600, 0.3, 0.06), 0.5 * seconds), (1.1 * board(150, .25), 0.64 * seconds),
               (0.5 * match, 0.78 * seconds))


def belt(rng, seconds):
    links = [(0.35 * clank(rng, 1900 * vary(rng, .15), .04), (0.28 + 0.34 * k / 14) * seconds) for k in range(14)]
    return mix((0.8 * clank(rng, 700, .12), 0.13 * seconds), *links, (1.2 * clank(rng, 620, .15, .9), 0.66 * seconds), (clank(rng, 1100, .1), 0.84 * seconds))


LOADED = dict(
    Gull9=(1.2, magazine), Magistrate=(1.9, cylinder), Paperweight=(1.6, lambda r, s: magazine(r, s, .72)), SewingMachine=(1.7, lambda r, s: magazine(r, s, 1.3)),
    Doorbell=(1.5, shells(2)), TownCrier=(2.4, shells(5)), NightPorter=(2.6, shells(6)), Ferryman=(2.3, lambda r, s: magazine(r, s, .8)),
    Surveyor=(1.9, lambda r, s: magazine(r, s, 1.1)), Carousel=(4.0, belt), Sunlamp=(1.5, battery), FullStop=(2.2, battery), CorkGun=(2.8, bottle), Birthday=(2.4, fuse),
)
for name, (length, make) in LOADED.items():
    say(name, "reload", "being loaded", (lambda m, s: lambda rng: m(rng, s))(make, length), -25)


# --- blows -----------------------------------------------------------------------------------------

def hum(seconds, freq):
    shape = line(seconds, (0, 0), (seconds * .45, 1), (seconds, 0)) ** 1.3
    return saw(freq * (1 + 0.35 * shape), seconds) * shape


SWINGS = dict(
    Baton=lambda r: whoosh(r, 0.18, 1500, 5200), OysterKnife=lambda r: whoosh(r, 0.15, 1200, 4600), Bat=lambda r: whoosh(r, 0.34, 250, 1300),
    Baguette=lambda r: whoosh(r, 0.34, 300, 1100), Crowbar=lambda r: mix(whoosh(r, 0.3, 350, 1700), 0.06 * bell(1240, .3)), GolfClub=lambda r: whoosh(r, 0.36, 700, 3600, 0.6),
    FireAxe=lambda r: whoosh(r, 0.46, 180, 1000, 0.6), NeonTubes=lambda r: mix(whoosh(r, 0.32, 500, 2200), 0.5 * low(hum(0.34, 100), 2600)),
)
HITS = dict(
    Baton=lambda r: mix(0.7 * blow(r, 0.1), 0.7 * board(900, .08)), OysterKnife=lambda r: mix(0.7 * blow(r, 0.1), 0.6 * scuff(0.07, r, 2500, 9000, 0.05, 0.002)),
    Bat=lambda r: mix(blow(r, 0.7), 1.1 * board(420, .16)), Baguette=lambda r: mix(0.8 * blow(r, 0.4), 0.9 * debris(r, 0.25, 70, 1200, 5200, .007)),
    Crowbar=lambda r: mix(0.9 * blow(r, 0.6), 0.6 * clank(r, 900, .3)), GolfClub=lambda r: mix(0.8 * blow(r, 0.4), 0.7 * board(1500, .06), 0.25 * bell(2350, .3)),
    FireAxe=lambda r: mix(1.2 * blow(r, 1.0), 0.8 * board(230, .14), 0.3 * clank(r, 1100, .2)),
    NeonTubes=lambda r: mix(0.8 * blow(r, 0.5), 0.6 * beam(r, 2600, 120, 0.25), (0.4 * grains(0.3, 22, r, 3000, 8000, 0.03, tonal=0.9), 0.01)),
)
for name in SWINGS:
    say(name, "swing", "cuts the air", SWINGS[name], -24)
    say(name, "hit", "lands", HITS[name], -20)

say("Bullet", "hit", "a shot meets somebody", lambda r: mix(thump(.16, 230, 85, .06), 1.5 * scuff(.09, r, 300, 2400, .05), .5 * scuff(.03, r, 1500, 5000, .015)), -25)
say("Energy", "hit", "a beam meets somebody", lambda r: mix(0.7 * thump(.12, 260, 110, .06), 0.9 * scuff(0.3, r, 2500, 9500, 0.3, 0.003), 0.3 * beam(r, 1800, 300, 0.12)), -25)
