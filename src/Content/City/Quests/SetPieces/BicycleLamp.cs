using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>With it he saves the night ferry. It shines in his hand all the way there, and says "good night" as lighthouses do: three short flashes.</summary>
sealed class BicycleLamp : Component
{
    const string Quest = "SaltInTheAir", Given = "salt_start", Hand = "hand.L";          // the other one holds his telephone
    const float Bright = 0.8f, Flash = 0.22f;       // and seconds
    const int Round = 11;                           // flashes' lengths until it begins again

    SceneObject? lamp;

    static bool IsCarried => !PlayerInteractionsManager.Instance.inVehicle && DialogManager.Instance.currentDialog?.DialogName != Given
        && GameEventManager.Instance.Runs(Quest);

    protected override void Frame()
    {
        bool isCarried = IsCarried;
        if (isCarried && !lamp.IsAlive) lamp = Make();
        lamp?.IsOn = isCarried;
        if (!isCarried) return;
        int beat = (int)(Clock.RealTime / Flash % Round);
        bool signals = DialogManager.Instance.currentDialog is { Signals: true } && DialogManager.Instance.indexLeprica == 0;
        lamp!.Get<Glow>().Strength = !signals || beat < 6 && beat % 2 == 0 ? Bright : 0;
    }

    SceneObject Make()
    {
        var mesh = new MeshBuilder("Bicycle lamp", World.Graphics.Materials) { Colour = Palette.Red }.Box(new(0.13f, 0.13f, 0.15f), edge: 0.03f);
        mesh.Colour = Palette.Lemon;
        mesh.Box(new(0.15f, 0.09f, 0.09f), edge: 0.02f).Box(new(0.09f, 0.09f, 0.17f), edge: 0.02f);          // seen from wherever one looks at him
        var fist = Armoury.Fist(Townspeople.Skeleton, Hand);
        fist.Add(new MovingModel(mesh.Finish()));
        fist.Add(new Glow { Colour = Colour.FromHex(0xFFF3CF), Reach = 6, Halo = 0.5f });
        PlayerManager.Instance.Player.GetMetarig().Object.Bone(Hand).Add(fist);
        return fist;
    }
}
