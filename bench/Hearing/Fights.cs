/*
 * Measures blows, shots, the sounds of a pistol, and blasts, each by its loudest 0.4 s. The cases
 * share one stage and build on each other: the weapon drawn last is the one that strikes, and the
 * wall stands until the blasts need a free way. The ear's filter narrows the pistol's cases to one
 * sound each and is emptied before the blasts.
 */
using Game.Tests;

namespace RooftopRedline.Bench;

/// <summary>Blows, shots and blasts, one alone.</summary>
static class Fights
{
    public static void Hear(Ear ear)
    {
        using var stage = new HeroStage(things: static () =>
        [
            CitySounds.Effects(), new("Wall", position: new(0, 3, 25), layer: Layers.SimpleStaticObject) { new BoxCollider(40, 6, 2) },
        ]);
        var play = stage.Play;
        stage.Player.Immortal = true;
        play.Advance(1);
        void Strike(string what, float should, float seconds = 0.35f)
        {
            // Lets the blow before fade outside the measurement. With the usual 0.35 s the action
            // then lasts 0.65 s, which gives the meter six whole tenths and so three windows of
            // 0.4 s.
            play.Advance(1.5f);
            ear.Hear(what, should, () =>
            {
                play.Hold(Key.MouseLeft);
                play.Advance(seconds);
                play.Release(Key.MouseLeft);
                play.Advance(0.3f);
            });
        }
        stage.Player.WeaponController.ChooseSlot(0);
        Strike("fist in the air", -27);
        // Stands 0.9 m ahead with enough health to outlast the blows, and is removed before the
        // bat is swung at the air.
        var victim = play.World.Add(Dummy.Standing("Victim", new(0, 0, 0.9f), health: 100_000));
        Strike("fist that meets", -16);
        victim.Destroy();
        stage.Draw(Blades.Bat, 1);
        Strike("blade in the air", -26, 0.8f);
        foreach (var (gun, should) in ((Template, float)[])[(Guns.Gull9, -14), (Guns.SewingMachine, -15), (Guns.Doorbell, -11), (Guns.FullStop, -10)])
        {
            stage.Draw(gun);
            Strike(gun.Name, should);
            // Back to the origin after each gun, so that each one is fired from the same distance
            // to the wall.
            stage.Hero.Transform.Position = Vector3.Zero;
        }
        var pistol = (RangedWeapon)stage.Draw(Guns.Gull9);
        play.Advance(1.5f);
        ear.Only = "reload";
        ear.Hear("reload", -25, () =>
        {
            pistol.AmmoInCartridgeCount = 1;
            pistol.CheckRecharge();
            play.Advance(2.5f);
        });
        ear.Only = "empty";
        ear.Hear("empty gun", -26, () =>
        {
            // Cartridge and reserve are both emptied, so there is nothing left to reload from when
            // the trigger is pulled.
            AmmoManager.Instance!.GetContainer(pistol.AmmoType)!.AmmoCount = pistol.AmmoInCartridgeCount = 0;
            play.Tap(Key.MouseLeft);
            play.Advance(1);
        });
        ear.Only = "impact";
        ear.Hear("bullet in a wall, 25 m", -30, () =>
        {
            // The wall's centre is at 25 m and it is 2 m thick, so 24 is its near face. No shot is
            // needed, as the sparks are emitted directly.
            SparksSFX.Instance!.Emit(new(0, 2, 24));
            play.Advance(0.5f);
        });
        ear.Only = "";
        // It would stand between the eye and the farther blasts.
        play.World.Find("Wall")!.Destroy();
        var eye = CameraManager.Instance.CorvaneCamera!.Transform;
        // 44 and 46 m share one target, so a jump between them shows as soon as either is more
        // than 3.5 dB off.
        foreach (var (away, should) in ((float, float)[])[(15, -8), (44, -14), (46, -14), (100, -20)])
        {
            play.Advance(4);
            ear.Hear($"blast, {away} m", should, () =>
            {
                PoolManager.Instance.GetFromPool<Explosion>(Blasts.Candle, eye.Position with { Y = 1 } + Vector3.UnitZ * away, Quaternion.Identity)
                    .Init(stage.Player);
                play.Advance(2);
            });
        }
    }
}
