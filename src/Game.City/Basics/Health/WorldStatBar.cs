namespace Game.Character.Stats;

/// <summary>A bar over somebody's head. It shows only on those who are hurt and live, and always faces the player.</summary>
public sealed class WorldStatBar : CharacterStatDisplay
{
    public required SceneObject[] Children;         // all that is to be seen
    public required Transform SpriteFrontTrf;       // the bar itself, which grows from its end
    public WorldText? TextMesh;                     // says how much of a hundred is left
    public Transform? Head;                         // it floats above this
    public float Above = 0.4f;                      // metres
    public Func<bool>? Counts;                      // whether anybody needs to know

    const float FullFrom = 4, Legible = 8, Farthest = 45;           // metres from the eye; between the last two it keeps its size in the picture
    const float Bump = 0.25f, Swells = 0.7f;        // seconds for which a hit is seen on it; of its size

    bool isSetActive = true;
    float before = float.MaxValue;
    double hitAt = double.NegativeInfinity;

    public override void OnChanged(float amount) { }

    public override void UpdateDisplayValue()
    {
        if (current < before) hitAt = Clock.GameTime;
        before = current;
        bool isHurt = current > 0 && current < max && Counts?.Invoke() != false;
        SetStatBarActive(isHurt);
        if (!isHurt) return;
        SpriteFrontTrf.LocalScale = SpriteFrontTrf.LocalScale with { X = current / max };
        TextMesh?.Text = $"{MathF.Round(current / max * 100)}/100";
    }

    public void SetStatBarActive(bool on)
    {
        if (on == isSetActive) return;
        isSetActive = on;
        foreach (var child in Children) child.IsOn = on;
    }

    protected override void Late()
    {
        if (!isSetActive || World.Graphics.MainCamera is not { } camera) return;
        if (Head != null) Transform.Position = Head.Position + Vector3.UnitY * Above;
        Transform.Rotation = camera.Transform.Rotation;
        // Before the very eye it would fill the picture, over somebody who isn't drawn there.
        float away = Vector3.Distance(camera.Transform.Position, Transform.Position);
        float size = away < Legible ? Math.Clamp(away / FullFrom, 0.01f, 1) : MathF.Min(away, Farthest) / Legible;
        Transform.LocalScale = Vector3.One * size * (1 + Swells * MathF.Max(0, 1 - (float)(Clock.GameTime - hitAt) / Bump));
    }
}
