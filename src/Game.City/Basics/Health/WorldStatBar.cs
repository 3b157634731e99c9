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

    const float FullFrom = 4;                       // metres from the eye

    bool isSetActive = true;

    public override void OnChanged(float amount) { }

    public override void UpdateDisplayValue()
    {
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
        Transform.LocalScale = Vector3.One * Math.Clamp(Vector3.Distance(camera.Transform.Position, Transform.Position) / FullFrom, 0.01f, 1);
    }
}
