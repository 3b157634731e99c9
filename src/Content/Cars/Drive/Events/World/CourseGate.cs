/*
 * Builds the gate as a single object: a trigger to drive through, a wide and a narrow arch, a beam
 * of light above, a flash, and the components that bring it to life. Nothing is placed here, as
 * the gate is moved from mark to mark later.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The one gate that is there at a time. It wanders along the course, and its colour says how far one is.</summary>
static class CourseGate
{
    /// <summary>
    /// Heights build on each other: the trigger's middle is at 3.5, so it stands on the ground, and
    /// the beam's at 7 + 60 / 2 = 37, so it begins where the trigger ends.
    /// </summary>
    const float High = 7, Deep = 2.5f, Beam = 60;           // metres

    public static SceneObject Build()
    {
        // Beam and arches are made first because CheckpointRotator needs the same objects that
        // hang in the gate.
        var beam = new WorldSprite { Size = new(0.9f, Beam), Shines = true };
        var arches = new SceneObject("Arches") { Arch("Wide", "gate_wide", "film_wide"), Arch("Narrow", "gate_narrow", "film_narrow") };
        return new("Gate", layer: Layers.Places, tag: "checkpoint")
        {
            new BoxCollider(12, High, Deep) { IsTrigger = true, Centre = new(0, High / 2, 0) },
            arches,
            new SceneObject("Marker")
            {
                new CheckpointRotator { mainSprite = beam, panelObject = arches },
                new SceneObject("Beam", new(0, High + Beam / 2, 0)) { beam },
            },
            new SceneObject("Flash") { Film("film_wide") },
            new GateLook(), new MissedGate(),
            new GatePointer(),
            new MarkForMiniMap { IconImage = "gate", ArrowImage = "gate", Color = Palette.Red, SortLayer = 2, highLight = true },
        };
    }

    static SceneObject Arch(string name, string gate, string film) => new(name)
    {
        new MovingModel("Courses/" + gate) { CastsShadow = false }, new SceneObject("Film") { Film(film) },
    };

    static MovingModel Film(string model) => new("Courses/" + model) { CastsShadow = false, Opacity = 0.2f };
}
