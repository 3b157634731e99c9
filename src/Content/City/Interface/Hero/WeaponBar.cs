using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// All that he carries, each under its number; what he holds is lit. The wheel goes through it. With bare hands there is nothing to choose.
/// </summary>
sealed class WeaponBar : Row
{
    public const int Slots = 7;

    const string Wheel = "Weapon";
    const float Put = 0.5f;                     // how much is seen of what he doesn't hold

    readonly Icon[] signs = new Icon[Slots];
    readonly HandsNews news;
    float turned;                               // notches of the wheel

    public WeaponBar(HandsNews news) : base(9)
    {
        this.news = news;
        Add(new WheelAxis(Wheel));
        for (int i = 0; i < Slots; i++)
        {
            int slot = i;
            signs[i] = new Icon("fists", 30);
            Add(new Column(2) { signs[i], new Text($"{i + 1}", TextStyle.Small) }.Clickable(() => Draw(slot), Key.One + i));
        }
    }

    /// <summary>What he holds stays there: drawing it anew would load it at once.</summary>
    public void Draw(int slot)
    {
        var carried = PlayerManager.Instance.WeaponController;
        if (carried.WeaponSet.Slots[slot].WeaponInstance == carried.CurrentWeapon) return;
        if (HasHandsFree()) carried.ChooseSlot(slot);
    }

    bool HasHandsFree()
    {
        if (HandsNews.Obstacle(PlayerManager.Instance.Player) is not { } reason) return true;
        news.Tell(reason);
        return false;
    }

    /// <summary>Fine wheels and touch pads report parts of a notch. The display is also there, but behind, while the game stands still.</summary>
    void Turn(WeaponController carried)
    {
        turned = GameplayUtils.OnPause ? 0 : turned + Controls.GetAxis(Wheel);
        if (Math.Abs(turned) < 1) return;
        if (HasHandsFree()) carried.ChooseNextSlot(right: turned < 0);
        turned = 0;
    }

    protected override void Frame()
    {
        var carried = PlayerManager.Instance.WeaponController;
        Turn(carried);
        bool hasOnlyFists = Array.FindIndex(carried.WeaponSet.Slots, 1, static slot => slot.WeaponInstance != null) < 0;
        for (int i = 0; i < Slots; i++)
        {
            var weapon = i < carried.WeaponSet.Slots.Length ? carried.WeaponSet.Slots[i].WeaponInstance : null;
            var sign = signs[i].Parent!;
            sign.IsShown = weapon != null && !hasOnlyFists;
            if (weapon == null) continue;
            signs[i].Sign = weapon.image;
            sign.Alpha = weapon == carried.CurrentWeapon ? 1 : Put;
        }
    }
}
