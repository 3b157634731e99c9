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
        stage.Draw(Blades.Bat, 1);
        Strike("blade in the air", -26, 0.8f);
        foreach (var (gun, should) in ((Template, float)[])[(Guns.Gull9, -14), (Guns.SewingMachine, -15), (Guns.Doorbell, -11), (Guns.FullStop, -10)])
        {
            stage.Draw(gun);
            Strike(gun.Name, should);
            stage.Hero.Transform.Position = Vector3.Zero;
        }
        var eye = CameraManager.Instance.CorvaneCamera!.Transform;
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
