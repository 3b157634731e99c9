/*
 * Gathers the plans of all vehicles and builds one template for each when the class is first used.
 * All holds just cars, motorbikes and the bicycle; the helicopter, the tanks and the mechs have
 * templates too but must be asked for by their own plan. TemplateOf leads from plan to template,
 * ColourOf back from template to paint, and OfThePolice picks by a flag in the plan.
 */
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>Everything that stands in the streets and can be taken.</summary>
public static class Fleet
{
    public static readonly VehiclePlan Bicycle = new("Bicycle", "bicycle", VehicleList.Bike)
    {
        Title = "Basket Case", Size = new(0.6f, 1.1f, 1.75f), Mass = 500, MaxSpeed = 34,
        Acceleration = 1, Health = 90, StreetShare = 3, Grip = 1.1f, Travel = 0.08f, Stiffness = 45,
    };

    /// <summary>Its size is that of the cabin.</summary>
    public static readonly VehiclePlan CeilingFan = new("CeilingFan", "helicopter", VehicleList.Helicopter)
    {
        Title = "Ceiling Fan", Size = new(2.2f, 2.9f, 4.2f), Mass = 1700, MaxSpeed = 180,
        Acceleration = 0.5f, Health = 900, CollisionDefence = 0.5f, BulletDefence = 0.2f, IsArmored = true,
    };

    /// <summary>
    /// GrandJury copies this plan and changes only some values. Size, Acceleration, the three
    /// defences and Experience carry over, so altering them here alters the tank of the police too.
    /// </summary>
    public static readonly VehiclePlan GrandPiano = new("GrandPiano", "tank", VehicleList.HoneyBadger)
    {
        Title = "Grand Piano", Size = new(3.2f, 2.4f, 6), Mass = 14_000, MaxSpeed = 40, Acceleration = 0.35f,
        Health = 3200, CollisionDefence = 0.95f, BulletDefence = 0.9f, ExplosionDefence = 0.35f,
        IsArmored = true, Experience = 400,
    };

    /// <summary>The tank of the police: lighter and slower, or an officer couldn't stop it before the hero.</summary>
    public static readonly VehiclePlan GrandJury = GrandPiano with
    {
        Name = "GrandJury", Title = "Grand Jury", Mass = 7000, MaxSpeed = 26,
        Health = 1600, IsPolice = true, Colours = [Colour.FromHex(0x1F2F57), Colour.FromHex(0xE8E6DF)],
    };

    /// <summary>Its size is that of the cabin; the arms reach beyond it.</summary>
    public static readonly VehiclePlan SiteManager = new("SiteManager", "mech_walker", VehicleList.Bigfoot)
    {
        Title = "Site Manager", Size = new(2.2f, 4.6f, 2.1f), Mass = 6000, MaxSpeed = 32, Acceleration = 0.4f,
        Health = 1500, CollisionDefence = 0.9f, BulletDefence = 0.3f, ExplosionDefence = 0.1f,
        IsArmored = true, Experience = 400,
    };

    public static readonly VehiclePlan WindowSpider = new("WindowSpider", "mech_spider", VehicleList.Spider)
    {
        Title = "Garden Spider", Size = new(2.2f, 3.4f, 2.2f), Mass = 4500, MaxSpeed = 32, Acceleration = 0.4f,
        Health = 1200, CollisionDefence = 0.9f, BulletDefence = 0.2f, ExplosionDefence = 0.1f,
        IsArmored = true, Experience = 350,
    };

    public static readonly IReadOnlyList<VehiclePlan> All = [.. CityCars.All, .. Motorbikes.All, Bicycle];

    /// <summary>
    /// Must stay below the plans, which have to be filled before they serve as keys. A new plan
    /// outside the lists of cars and motorbikes needs its own line here.
    /// </summary>
    static readonly Dictionary<VehiclePlan, Template> templates = new(
    [
        .. CityCars.All.Select(static plan => KeyValuePair.Create(plan, CarTemplates.Car(plan))),
        .. Motorbikes.All.Select(static plan => KeyValuePair.Create(plan, MotorbikeTemplates.Bike(plan))),
        KeyValuePair.Create(Bicycle, BicycleTemplate.Bicycle(Bicycle)),
        KeyValuePair.Create(CeilingFan, HelicopterTemplate.Helicopter(CeilingFan)),
        KeyValuePair.Create(GrandPiano, TankTemplate.Tank(GrandPiano)),
        KeyValuePair.Create(GrandJury, TankTemplate.Tank(GrandJury)),
        KeyValuePair.Create(SiteManager, MechTemplate.Walker(SiteManager)),
        KeyValuePair.Create(WindowSpider, MechTemplate.Spider(WindowSpider)),
    ]);

    public static void ReadAhead(Assets assets)
    {
        assets.ReadAhead<ClipSet>("Machines/transformer", "Machines/mech_walker", "Machines/mech_spider");
        // Paths come from the plans, so a new car is read ahead without a change here; Distinct
        // asks only once for a model that several plans share.
        assets.ReadAhead<Mesh>([.. CityCars.All.Concat(Motorbikes.All).Select(static plan => "Cars/" + plan.Model).Distinct()]);
        // These names are written out because they don't all follow from the plan: the model
        // "tank" is read as tank_armed.
        assets.ReadAhead<Mesh>("Machines/mech_spider", "Machines/mech_walker", "Machines/tank_armed", "Machines/helicopter_armed");
    }

    /// <summary>
    /// Throws KeyNotFoundException for a plan that isn't in the table, for instance a copy made by
    /// "with" that differs in one value.
    /// </summary>
    public static Template TemplateOf(VehiclePlan plan) => templates[plan];

    /// <summary>
    /// Filtered anew each time somebody walks through it. GrandJury belongs to it as well as the
    /// police cars, though it isn't in All.
    /// </summary>
    public static IEnumerable<Template> OfThePolice => templates.Where(static vehicle => vehicle.Key.IsPolice).Select(static vehicle => vehicle.Value);

    /// <summary>The one in which the shop shows it; none if it comes in no colours.</summary>
    public static Colour? ColourOf(Template? template)
    {
        // The table leads from plan to template only, so this searches it the other way round. The
        // template of Brassneck gives 0xC93C3A, the first of loud.
        foreach (var (plan, built) in templates)
            if (built == template) return plan.Colours.Length > 0 ? plan.Colours[0] : null;
        // Reached with null, or with a template that wasn't built for this table.
        return null;
    }
}
