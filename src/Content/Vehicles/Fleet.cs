namespace RooftopRedline.Content;

/// <summary>Everything with an engine that can be met in the streets.</summary>
public static class Fleet
{
    public static readonly IReadOnlyList<VehiclePlan> All = [.. Cars.All, .. Motorbikes.All];

    static readonly Dictionary<VehiclePlan, Template> templates = new(
    [
        .. Cars.All.Select(static plan => KeyValuePair.Create(plan, CarTemplates.Car(plan))),
        .. Motorbikes.All.Select(static plan => KeyValuePair.Create(plan, MotorbikeTemplates.Bike(plan))),
    ]);

    public static Template TemplateOf(VehiclePlan plan) => templates[plan];
}
