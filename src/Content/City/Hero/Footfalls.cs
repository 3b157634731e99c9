namespace RooftopRedline.Content;

/// <summary>Each foot that comes down is heard, by the ground and by his haste.</summary>
sealed class Footfalls(SceneObject left, SceneObject right) : Component
{
    const float Down = 0.14f, Up = 0.2f;                // metres of an ankle above his soles
    const float Slow = 1, Fast = 7.5f, Softest = 0.3f;  // metres per second, and how loud
    const float Crouching = 0.6f;                       // times that
    const float Falls = 30;                             // metres per second: nobody runs as fast

    readonly bool[] isUp = new bool[2];
    Soles soles = null!;
    AnimationController moves = null!;
    Player hero = null!;
    Vector3 last;

    protected override void Created() => (soles, moves, hero) = (new(), Object.Get<AnimationController>(), Object.Get<Player>());

    protected override void Step()
    {
        var here = Transform.Position;
        float speed = (here - last).Level.Length() / Clock.StepLength;
        last = here;
        for (int i = 0; i < isUp.Length; i++)
        {
            float height = (i == 0 ? left : right).Transform.Position.Y - here.Y;
            if (height > Up) isUp[i] = true;
            if (height > Down || !isUp[i]) continue;
            isUp[i] = false;
            if (speed is > 0.3f and < Falls && !hero.IsSwiming) Land(here, speed);
        }
    }

    void Land(Vector3 here, float speed)
    {
        float haste = float.Lerp(Softest, 1, Math.Clamp((speed - Slow) / (Fast - Slow), 0, 1));
        World.Audio.Play(soles.At(here), here, moves.IsCrouching ? haste * Crouching : haste, range: 40);
    }
}
