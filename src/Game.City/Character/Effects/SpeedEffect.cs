namespace Game.Character;

/// <summary>Lines that rush past the hero when he is fast. A camera of their own draws them over the picture.</summary>
public sealed class SpeedEffect : Component
{
    public Camera? m_SpeedEffectCamera;
    public SceneObject? m_RootLines;
    public Transform[] lines = [];
    public float minZPos = -8, maxZPos = -4;                                    // metres, from the slowest to the fastest
    public float lineLocalZPos = 10, deltaZ = 0.5f, deltaRot = 0.5f;
    public float velocityForEnableEffect = 5, velocityForMaxEffect = 20;        // metres per second

    protected override void Frame()
    {
        var player = PlayerManager.Instance.Player;
        float speed = player.MainRigidbody.Velocity.LengthSquared();
        float least = velocityForEnableEffect * velocityForEnableEffect, most = velocityForMaxEffect * velocityForMaxEffect;
        bool isFast = !GameplayUtils.OnPause && player.Object.IsActive && speed > least;        // or they would rush through the shop
        if (m_RootLines!.IsOn != isFast) m_SpeedEffectCamera!.IsOn = m_RootLines.IsOn = isFast;
        if (!isFast) return;

        var root = m_RootLines.Transform;
        float share = (Math.Min(speed, most) - least) / (most - least);
        root.LocalPosition = root.LocalPosition with { Z = float.Lerp(minZPos, maxZPos, share) };
        root.Angles = new(0, 0, World.Random.Between(-deltaRot, deltaRot));
        foreach (var line in lines) line.LocalPosition = line.LocalPosition with { Z = lineLocalZPos + World.Random.Between(-deltaZ, deltaZ) };
    }
}
