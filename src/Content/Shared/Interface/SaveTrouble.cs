using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Tells the player, over whatever is shown, that something of his game is lost or can't be kept.</summary>
sealed class SaveTrouble : Row
{
    const float ReadingTime = 12;           // seconds
    const float Reminder = 300;             // seconds; as long as nothing is kept nobody should forget it
    const float Width = 620;                // between stick and buttons

    readonly Text words = new Text("", TextStyle.Small) { IsParagraph = true }.Wide(Width);
    string? told;
    double since;

    public SaveTrouble() : base(14)
    {
        Add(new Icon("save", 28, Palette.Amber), words);
        this.On(Skin.Glass).In(Palette.Pure).Padded(28, 12).Bottom(28).Hidden();
        IsTouchable = false;
    }

    public static SceneObject Build()
    {
        var sign = new SaveTrouble();
        return new("Save trouble") { new Canvas("Canvas", order: 200) { new Element("Signs") { sign }.Fill() }, new Watch { Sign = sign } };
    }

    void Follow(string? trouble)
    {
        if (trouble != null && trouble != told) (words.Value, since) = (trouble, Clock.RealTime);
        told = trouble;
        IsShown = trouble != null && (Clock.RealTime - since) % Reminder < ReadingTime;
    }

    /// <summary>A hidden sign gets no calls of its own.</summary>
    sealed class Watch : Component
    {
        public required SaveTrouble Sign;

        protected override void Frame() => Sign.Follow(World.Store.Trouble);
    }
}
