/// <summary>Effects that one object lends to the whole scene: it moves to where it is needed, and all its particles burst once.</summary>
static class Emitters
{
    public static Particles[] FindEmitters(this SceneObject item)
    {
        var found = new List<Particles>();
        item.FindAllBelow(found);
        return [.. found];
    }

    public static void EmitOnce(this Particles[] emitters)
    {
        foreach (var emitter in emitters) emitter.Emit(emitter.Burst);
    }
}
