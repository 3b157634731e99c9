using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What works on the hero just now and for how long, to be read while the game stands still.</summary>
sealed class RunningPowerUps() : Column(14)
{
    const float Width = 520;

    protected override void Enabled()
    {
        Object.Empty();
        foreach (var powerUp in StuffManager.ActivePowerUps)
        {
            var (what, left) = (powerUp.ShopVariables, TimeSpan.FromSeconds(Math.Max(0, powerUp.RemainingDuration)));
            Add(new Row(20)
            {
                new Icon(what.ItemIcon, 40, Palette.Amber),
                new Column(4) { new Text(what.Name, TextStyle.Strong), new Text(what.Description, TextStyle.Small) { IsParagraph = true } }.Growing(),
                new Text($"{left:m\\:ss}", TextStyle.Strong),
            }.On(Skin.Glass).In(Palette.Pure).Padded(24, 18).Wide(Width));
        }
    }
}
