namespace Game.Character.Extras;

/// <summary>Sparks where something hard was struck that nobody can hurt. One for the whole scene.</summary>
public sealed class SparksSFX : Component
{
    static readonly PerWorld<SparksSFX?> instance = new();

    Particles[] emmiters = [];

    public static SparksSFX? Instance => instance.Living;

    protected override void Created() => (instance.Value, emmiters) = (this, Object.FindEmitters());

    public void Emit(Vector3 pos)
    {
        Transform.Position = pos;
        emmiters.EmitOnce();
    }
}
