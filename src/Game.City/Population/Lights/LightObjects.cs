namespace Game.Traffic;

/// <summary>What is on while a traffic light shows one colour: its lamps, and for red the box that stops cars.</summary>
public sealed class LightObjects
{
    public TrafficLightColor TrafficLight;
    public float ActiveTime;                // seconds
    public List<SceneObject> Objects = [];
}
