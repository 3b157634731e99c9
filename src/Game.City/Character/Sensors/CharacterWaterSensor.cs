/*
 * Compares the height of the water that WaterSensor keeps with where the entity stands, and drowns
 * it or switches the splashes accordingly. Step lets the base count the waters first, then drives
 * the SlowUpdateProc that calls FeelDepth. Nothing happens until Init has handed over an entity.
 */
namespace Game.Character;

/// <summary>Lets people and fallen bodies drown, and splashes around those who stand in water.</summary>
public sealed class CharacterWaterSensor : WaterSensor
{
    const float Ankles = 0.2f;              // metres of water from which it splashes

    public Particles? WaterEffect;
    public float DepthForDrowning = 1.6f;   // metres

    readonly SlowUpdateProc slowUpdate;
    HitEntity? entity;

    public CharacterWaterSensor() => slowUpdate = new SlowUpdateProc(FeelDepth, 0.25f);

    public void Init(HitEntity hitEntity)
    {
        Init();
        entity = hitEntity;
    }

    protected override void Step()
    {
        base.Step();
        slowUpdate.ProceedOnFixedUpdate();
    }

    void FeelDepth()
    {
        if (entity == null) return;
        // Water at 10 and feet at 8.2 make 1.8, which is past 1.6, so Drowning gets 8.4. Before
        // any water is met the height is -1000, and the depth far below zero.
        float depth = waterHeight - entity.Transform.Position.Y;
        if (depth >= DepthForDrowning) entity.Drowning(waterHeight - DepthForDrowning, 1);
        else entity.IsInWater = false;
        if (WaterEffect == null) return;
        bool splashes = depth >= Ankles;
        if (splashes) WaterEffect.Transform.Position = Transform.Position with { Y = waterHeight };
        // Play and Stop are called only on a change; the effect has already been moved, so it
        // follows him meanwhile.
        if (splashes == WaterEffect.IsEmitting) return;
        if (splashes) WaterEffect.Play();
        else WaterEffect.Stop();
    }
}
