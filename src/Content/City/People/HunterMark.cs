using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>An officer on foot is on the map while he is after the hero: whoever is told that they see him wants to know from where.</summary>
sealed class HunterMark(SceneObject mark) : Component
{
    HumanoidNPC officer = null!;

    public static void AddTo(SceneObject body)
    {
        var mark = new SceneObject("Mark", isOn: false) { new MarkForMiniMap { IconImage = "sprint", Color = Palette.Sea, IconScale = 13, SortLayer = 1 } };
        body.Add(mark);
        body.Add(new HunterMark(mark));
    }

    protected override void Created() => officer = Object.Get<HumanoidNPC>();

    protected override void Frame() => mark.IsOn = officer.CurrentController is SmartHumanoidController { IsAfterPlayer: true };
}
