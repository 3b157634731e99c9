namespace RooftopRedline.Content;

/// <summary>Where the parts of a car are that one can change, in metres from its middle on the ground.</summary>
static class CarPlaces
{
    public static Vector3 Of(PaintArea area, SceneObject car)
    {
        var wheels = car.Get<PartKeeperSimple>().wheelPositions;
        Vector3 front = In(wheels[1]), rear = In(wheels[3]);
        float roof = car.Child("c")!.Transform.LocalPosition.Y / 0.75f, middle = (front.Z + rear.Z) / 2;
        return area.Name switch
        {
            "Hood" => new(0, roof * 0.66f, front.Z),
            "Roof" => new(0, roof, middle - 0.2f),
            "Spoiler" => new(0, roof * 0.78f, rear.Z - 0.55f),
            "Rims" => front with { X = front.X + 0.1f },
            "Calipers" => front with { X = front.X + 0.1f, Y = front.Y + 0.1f },
            _ => new(front.X, roof * 0.5f, middle),
        };

        Vector3 In(SceneObject place) => car.Transform.ToLocal(place.Transform.Position);
    }
}
