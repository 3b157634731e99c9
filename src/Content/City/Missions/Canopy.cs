using Game.Mission.Boss;

namespace RooftopRedline.Content;

/// <summary>Cloth far beyond what is solid of its machine. It comes down on nobody: whoever has beaten the machine is pushed out from below it.</summary>
sealed class Canopy : Component
{
    const float Heap = 3.6f, Push = 3;                  // metres from the middle of what is left; metres per second

    protected override void Step()
    {
        if (!Object.Get<BossHitEntity>().IsDead) return;
        var hero = PlayerManager.Instance.Player.Transform;
        var way = (hero.Position - Transform.Position).Level;
        float left = Heap - way.Length();
        if (left > 0) hero.Position += (way == Vector3.Zero ? Transform.Forward : way.Normalized) * MathF.Min(left, Push * Clock.StepLength);
    }
}
