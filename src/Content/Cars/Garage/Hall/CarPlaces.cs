/*
 * Works out from the car's own objects where a part is, in the car's space, so the result stays
 * the same wherever the car stands or turns.
 */
namespace RooftopRedline.Content;

/// <summary>Where the parts of a car are that one can change, in metres from its middle on the ground.</summary>
static class CarPlaces
{
    public static Vector3 Of(CarPart part, SceneObject car)
    {
        // At least four wheels are needed: number 1 gives the front axle, number 3 the rear.
        var wheels = car.Get<PartKeeperSimple>().wheelPositions;
        Vector3 front = In(wheels[1]), rear = In(wheels[3]);
        // The height is scaled up from child "c": at 0.9 it makes a roof of 1.2 and a hood point
        // of about 0.79.
        float roof = car.Child("c")!.Transform.LocalPosition.Y / 0.75f, middle = (front.Z + rear.Z) / 2;
        return part switch
        {
            CarPart.Hood => new(0, roof * 0.66f, front.Z),
            CarPart.Roof => new(0, roof, middle - 0.2f),
            CarPart.Spoiler => new(0, roof * 0.78f, rear.Z - 0.55f),
            CarPart.Wheel => front with { X = front.X + 0.1f },
            CarPart.RearWheel => rear with { X = rear.X + 0.1f },
            CarPart.HeadLamps => In(car.Get<LensFlaresArray>().headlights.Children[0]) * new Vector3(0, 1, 1),
            CarPart.BrakeLamps => In(car.Get<LensFlaresArray>().brakelights.Children[0]) * new Vector3(0, 1, 1),
            _ => new(front.X, roof * 0.5f, middle),
        };

        Vector3 In(SceneObject place) => car.Transform.ToLocal(place.Transform.Position);
    }
}
