using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>One of the drawn signs on its square of colour: "clock", "gift", "money".</summary>
public sealed class DrawnSign : Element
{
    const float Share = 0.72f, Round = 0.28f;       // of the square's side

    public DrawnSign(string sign, float size, Colour ground) : base(sign)
    {
        this.Sized(size).On(new Skin(size * Round, ground));
        Add(new Picture("Signs/" + sign).Sized(size * Share).Centre());
    }
}
