/*
 * Holds the tools of all tuning screens in one panel, most of them hidden until a screen needs
 * them. The constructor builds each tool and leaves it in the fields of the garage's tool bench,
 * its changes or its offer, through which they are reached later. Colours and sliders change the
 * car first and then call offer.ShowOffer, so the price follows what is being tried on. Frame
 * keeps the install button in line with the player's cash, and places the key focus once for each
 * new change.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The one panel of all screens for looks: each shows the tools that it needs, and the button that pays.</summary>
public sealed class Workbench : SidePanel
{
    readonly MainGarageManager garage;
    readonly ToolBench tools;
    readonly InstallOffer offer;
    readonly Row swatches;
    readonly SprayGun gun;
    readonly Text missing = new("", TextStyle.Strong);
    /// <summary>
    /// Null until AddInstallButton runs at the end of the constructor; Frame relies on it.
    /// </summary>
    Button install = null!;
    /// <summary>
    /// The change for which BeginKeys last ran. Disabled clears it, so the focus is placed anew
    /// when the panel comes back, even for the same change.
    /// </summary>
    Change? focusedFor;

    public Workbench(MainGarageManager garage) : base("Workbench")
    {
        (this.garage, tools, offer) = (garage, garage.bench, garage.offer);
        this.Hidden();
        // Comes first, because the gun, the mixer and several sliders below are tied to this
        // setter.
        var setter = tools.tuningColorSetter = new TuningColorSetter();
        gun = new(setter);
        setter.Mixer = new ColourMixer(Palette.Red, colour =>
        {
            setter.Mix(colour);
            gun.Spray();
            offer.ShowOffer();
        });
        swatches = Swatches();
        tools.colorSetterParent = new Column(22) { swatches, setter.Mixer }.Hidden();            // or keys on their way from a mixed colour to its gloss would choose another
        tools.softnessSlider = Labelled("Gloss", share => $"{share * 100:0}%", setter.SetSoftness);
        // On a change that isn't a LightChange the cast gives null and the brightness goes
        // nowhere, though Labelled still shows the offer.
        tools.brightnessSlider = Labelled("Brightness", static share => $"{share * 100:0}%",
            share => (garage.tuning.change as LightChange)?.SetBrightness(share));
        var glow = garage.workshop.Get<GlowChange>();
        // The first match wins: exactly 0 is "never", 0.2 "slowly", 0.5 "steadily", and 0.7 itself
        // already "hard".
        glow.breathSlider = Labelled("Breathes",
            static share => share switch { 0 => "never", < 0.35f => "slowly", < 0.7f => "steadily", _ => "hard" },
            static share => CarMaterials.ledBreath = share);
        glow.ledSwitch = new Toggle(changed: glow.Switch);
        glow.ledSwitchParent = new Row { new Text("Lit", TextStyle.Strong), new Space(), glow.ledSwitch }.Hidden();
        // Only the words are scaled: a share of 0.55 reads 50%, and a full slider 91%. The setter
        // gets the share as it is.
        tools.tintSlider = Labelled("Darkness", share => $"{MathF.Min(1, share / 1.1f) * 100:0}%", setter.SetTransparency);
        tools.metalSelectorParent = new MetalList(garage);
        tools.colorSetterParent.Add(setter);
        tools.colorSetterParent.Add(gun);
        Add(new Column(20)
        {
            new ChangeTabs(garage.tuning), new EntryList(garage), glow.ledSwitchParent, tools.colorSetterParent,
            tools.metalSelectorParent, tools.softnessSlider, tools.tintSlider,
            tools.brightnessSlider, glow.breathSlider, RimSize(garage.workshop.Get<RimChange>()), Stance(),
        }.Growing());
        AddInstallButton();
    }

    /// <summary>A slider with its name and value over it.</summary>
    Slider Labelled(string name, Func<float, string> words, Action<float> changed)
    {
        // The change is made before the offer is shown. Sliders come out hidden, so whoever wants
        // one seen has to show it.
        var slider = new Slider(0, 1, 0, share =>
        {
            changed(share);
            offer.ShowOffer();
        }).High(104).Hidden();
        slider.Add(new Row { new Text(name, TextStyle.Strong), new Space(), new SliderValue(slider, words) }.Top(0).FullWidth());
        return slider;
    }

    Row Swatches()
    {
        var row = new Row(12);
        foreach (var colour in (ReadOnlySpan<Colour>)[Palette.Red, Palette.Orange, Palette.Mustard,
            Palette.Teal, Palette.Sea, Palette.Navy, Palette.White, Palette.Charcoal])
            row.Add(new Swatch(colour, () => Take(colour)) { SteeredTo = () => TryOn(colour) }.Wide(47));
        return row;

        void Take(Colour colour)
        {
            // Enter belongs to the colour that one stands on. Once the car wears it, the next Enter can only mean the price.
            if (Screen.UsesKeys && IsWorn(colour)) offer.ConfirmationAskCustomization();
            else TryOn(colour);
        }

        void TryOn(Colour colour)
        {
            // A colour that the car already wears is neither sprayed again nor offered again.
            if (IsWorn(colour)) return;
            // The mixer is moved along too, or it would still stand on the colour before.
            tools.tuningColorSetter.Mixer.Show(colour);
            tools.tuningColorSetter.Mix(colour);
            gun.Spray();
            offer.ShowOffer();
        }
    }

    /// <summary>
    /// Gives the swatch's colour the worn alpha before comparing, so the same paint still counts as
    /// worn when only its alpha differs.
    /// </summary>
    bool IsWorn(Colour colour) => tools.tuningColorSetter.color is var worn && worn == colour with { A = worn.A };

    static Element RimSize(RimChange rims)
    {
        rims.rimSizeBar = new Steps(7).Growing();
        rims.smallerRimButton = Button.Round("minus", rims.SmallerRimButton);
        rims.largerRimButton = Button.Round("plus", rims.LargerRimButton);
        (rims.smallerRimButton.Key, rims.largerRimButton.Key) = (Key.Q, Key.E);
        var stock = Button.Round("reset", rims.UpdateTireSizeButton).Named("As the shop sold it");
        return rims.rimSizeSetterParent = new Row(14)
        {
            new Text("Size", TextStyle.Strong).Wide(56), rims.smallerRimButton, rims.rimSizeBar, rims.largerRimButton, stock,
        }.Hidden();
    }

    Element Stance()
    {
        // Made before its sliders, because their words read Height and Camber from it rather than
        // from the slider's share.
        var setter = tools.tuningStanceSetter = new TuningStanceSetter();
        setter.heightSlider = Labelled("Height", _ => $"{setter.Height * 100:0} cm", static _ => { });
        setter.camberSlider = Labelled("Camber", _ => $"{setter.Camber:0}°", static _ => { });
        (setter.heightSlider.IsShown, setter.camberSlider.IsShown) = (true, true);
        return tools.tuningStanceParent = new Column(28) { new StanceSketch(setter), setter.heightSlider, setter.camberSlider, setter }.Hidden();
    }

    void AddInstallButton()
    {
        offer.installTextLabel = new Text("", TextStyle.Button);
        offer.customizationCostLabel = new Text("", TextStyle.Button);
        offer.customizationCostParent = new Row(8) { new Icon("money", 26), offer.customizationCostLabel };
        offer.installButton = install = new Button("", offer.ConfirmationAskCustomization) { Look = Button.Act }
            .With(offer.installTextLabel, offer.customizationCostParent, missing, new KeyCap(Key.Enter)).Named("Install").Hidden();
        offer.installButton.Key = Key.Enter;
        offer.paintedSprite = Owned("On your car");
        offer.installedSprite = Owned("Fitted");
        Add(offer.installButton, offer.paintedSprite, offer.installedSprite);
    }

    static Row Owned(string words)
        => new Row(12) { new Icon("check", 30, Palette.Teal), new Text(words, TextStyle.Button, Palette.Teal) }.Aligned(0.5f, 0.5f).High(76).Hidden();

    /// <summary>Keys begin at the tool that the screen is about. Lists know which of their cards that is.</summary>
    void BeginKeys()
    {
        // Noted before the early return below, or Frame would call this again in every frame while
        // the selector's dots are shown.
        focusedFor = garage.tuning.change;
        if (garage.selector.selectorDotsParent.IsShown) return;
        // The first tool shown wins, in this order: stance, metals, colours. Brightness is taken
        // without asking whether it is shown. A metal list that is shown must hold at least one
        // MetallicButton.
        Element first = tools.tuningStanceParent.IsShown ? tools.tuningStanceSetter.heightSlider
            : tools.metalSelectorParent.IsShown ? tools.metalSelectorParent.Object.FindBelow<MetallicButton>()!.Object.Get<Element>()
            : tools.colorSetterParent.IsShown ? swatches.Object.Children[0].Get<Element>() : tools.brightnessSlider;
        Screen.FocusOn(first);                          // to begin there isn't to choose it yet
        Screen.FocusOn(first, Screen.UsesKeys);
    }

    protected override void Disabled()
    {
        base.Disabled();
        focusedFor = null;
    }

    protected override void Frame()
    {
        // Without a change there is nothing to price. With one, the job is taken to be set as
        // well.
        if (garage.tuning.change == null) return;
        // While the purchase is being confirmed the focus stays where it is. focusedFor still
        // differs then, so the keys begin once that is closed.
        if (focusedFor != garage.tuning.change && !garage.purchase.buyConfirmationParent.IsShown) BeginKeys();
        Heading.Value = garage.tuning.job!.Heading;
        // With 5,000 in cash and a price of 6,200 this is -1,200: the button turns plain and says
        // "1,200 short". At exactly 0 the price can still be paid.
        int left = Saved.Int(SavedKeys.Cash) - offer.currentCustomizationPrice;
        install.Look = left < 0 ? Button.Plain : Button.Act;
        (missing.IsShown, offer.installTextLabel.IsShown) = (left < 0, left >= 0);          // there isn't room for both
        missing.Write($"{-left:N0} short");
        // Marks the swatch on which Take turns Enter into paying.
        foreach (var swatch in swatches.Shown) swatch.SharesEnter = swatch is Swatch { Colour: var colour } && IsWorn(colour);
        // Beside other tools there is less room.
        tools.tuningColorSetter.Mixer.High(garage.selector.selectorDotsParent.IsShown ? 190 : tools.brightnessSlider.IsShown ? 280 : 384);
    }
}
