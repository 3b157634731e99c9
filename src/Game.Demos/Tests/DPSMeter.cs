/// <summary>A target that counts what weapons do to it.</summary>
public sealed class DPSMeter : HitEntity
{
    public float time = 10;                 // seconds that are counted together

    float curDmg, timer;
    bool TimerStarted;

    public override void OnHit(DamageType damageType, HitEntity? owner, float damage, Vector3 hitPos, Vector3 hitVector, float defenceReduction)
    {
        curDmg += damage;
        TimerStarted = true;
    }

    protected override void Step()
    {
        if (!TimerStarted || (timer += Clock.StepLength) < time) return;
        World.Log.Message($"Total damage: {curDmg} DPS: {curDmg / time}", Object);
        (curDmg, timer) = (0, 0);
    }
}
