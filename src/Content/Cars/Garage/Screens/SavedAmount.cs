using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A number as it is stored now.</summary>
public sealed class SavedAmount(string key) : Text("0", TextStyle.Amount)
{
    protected override void Frame() => Write($"{World.Store.GetInt(key):N0}");
}
