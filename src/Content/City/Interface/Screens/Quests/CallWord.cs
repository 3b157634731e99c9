using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Somebody calls him on his way. Whoever runs on reads who it is, and how to answer.</summary>
sealed class CallWord : Element
{
    const float Rings = 1.2f;                       // seconds: whoever stands already hears it at once

    readonly Text words = new("", TextStyle.Strong);
    readonly HintLine line;

    Dialog? call;
    double since;
    bool climbed;

    public CallWord() : base("Call")
    {
        this.Fill();
        Add((line = new("Caller", new Icon("talk", 30, Palette.Amber), words)).Hidden());
    }

    protected override void Frame()
    {
        var waits = DialogManager.Call;
        if (waits != call) (call, since) = (waits, Clock.GameTime);
        bool isShown = call != null && Clock.GameTime > since + Rings, climbs = PlayerManager.Instance.AnimationController.IsWallClimbing;
        if (isShown == line.IsShown && climbs == climbed) return;
        if (isShown && !line.IsShown) World.Audio.Play(SoundKit.Any("quest_offered"));
        (line.IsShown, climbed) = (isShown, climbs);
        if (!isShown) return;
        string speaks = call!.Replics[0].Actor;
        words.Value = speaks == DialogView.Teo ? "You have noticed something. Stand still" : $"{speaks} calls. {(climbs ? "Get off this wall" : "Stand still")} to answer";
    }
}
