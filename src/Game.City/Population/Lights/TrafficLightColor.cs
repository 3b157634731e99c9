/*
 * From Red on, each value is also the index of its entry in TrafficLight.LightAndObjects, while
 * None lies just below that range.
 */
namespace Game.Traffic;

public enum TrafficLightColor { None = -1, Red, Yellow, Green }
