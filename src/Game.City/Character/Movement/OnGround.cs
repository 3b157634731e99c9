namespace Game.Character.CharacterController;

/// <summary>The clips carry him over the ground. He gets over whatever stands in his way, and leaps when he is told to.</summary>
sealed class OnGround(AnimationController hero) : Movement(hero)
{
    const float HopOntoWall = 4.5f;    // metres per second

    public override void Step()
    {
        if (!Hero.SticksToGround || Hero.LetDown.Begins()) return;          // he pulls something here, or is gone
        Velocity = (Input.camMove == Vector3.Zero ? Vector3.Zero : Velocity) with { Y = Hero.Settling };
        var (leap, hurdles, barriers) = (Hero.Leap, Hero.Hurdles, Hero.Barriers);
        barriers.ShoveThings();
        if (Input.jump) leap.Gather();
        else if (leap.IsCharged && leap.IsPossible()) leap.TakeOff();
        else if (hurdles.Takes()) leap.Forget();
        else if (barriers.RunsAtAWall())
        {
            leap.Begin(HopOntoWall);
            Velocity = Vector3.UnitY * HopOntoWall;             // past a round tower he would fly on
        }
        else if (barriers.RunsAtACar(out float hop)) leap.Begin(hop);
        else if (leap.IsCharged) leap.Fade();
        Hero.ResetModel();
    }
}
