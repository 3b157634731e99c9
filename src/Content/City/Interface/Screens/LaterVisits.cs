using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What would spoil the first hours: it is there once he has known the city for a day.</summary>
sealed class LaterVisits : Column
{
    protected override void Enabled()
    {
        foreach (var thing in Object.Children) thing.IsOn = !TimeManager.IsFirstDay;
    }
}
