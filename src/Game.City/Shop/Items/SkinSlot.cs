namespace Game.Items;

/// <summary>Where on his body the hero wears something. From the hat on, things are put on placeholders.</summary>
public enum SkinSlot
{
    Head, Face, Body, Arms, Forearms, Hands, Thighs, Shins, Foots, ExternalBody, ExternalFoots, ExternalForearms,
    Hat = 100, Glass, Mask, LeftBracelet, RightBracelet, LeftHuckle, RightHuckle, LeftPalm, RightPalm, LeftToe, RightToe,
}
