namespace RooftopRedline.Content;

/// <summary>On while a light is yellow: after green nobody drives on any more, so the crossing is empty when the others get theirs.</summary>
sealed class StopsAtYellow(TrafficLight light, SceneObject[] stops) : Component
{
    protected override void Enabled() => Switch(light.CurrentTrafficLight == TrafficLightColor.Green);     // it still shows what was before
    protected override void Disabled() => Switch(false);

    void Switch(bool isOn)
    {
        foreach (var stop in stops) stop.IsOn = isOn;
    }
}
