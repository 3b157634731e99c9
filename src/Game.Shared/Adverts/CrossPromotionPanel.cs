/*
 * Runs a promotion strip through a ring of four timed states: hidden, sliding in, shown, sliding
 * out. Started checks the config and enters the first state, Frame counts the timer down and moves
 * on, and Enter sets the length of each state. Without a usable config the object is switched off.
 */
using RooftopRedline.Engine.Ui;

/// <summary>A strip that slides in at the top of the screen from time to time, also while the game stands still.</summary>
public sealed class CrossPromotionPanel : Component
{
    /// <summary>
    /// The order and the numbers matter, because Frame finds the next state by adding one and
    /// wrapping at 4. None lies outside the ring and means that Started has not let it begin.
    /// </summary>
    public enum CrossPromotionPanelState { None = -1, IsHidden, IsGoingToShow, IsShown, IsGoingToHide }

    public Icon? imageComponent;
    public Text? textComponent;
    public float animationDuration = 1;     // seconds
    public CrossPromoConfig? config;

    CrossPromotionPanelState currentState = CrossPromotionPanelState.None;
    Element strip = null!;
    float timer, currentStateFullDuration;

    protected override void Started()
    {
        strip = Object.Get<Element>();
        strip.Pin(0.5f, 1, 0, 0).FullWidth();
        if (config == null) World.Log.Error("No config file", Object);
        if (config is not { ShowPromo: true } || !config.CheckConfigCompleteness())
        {
            Object.IsOn = false;
            return;
        }
        Enter(CrossPromotionPanelState.IsHidden);
        imageComponent?.Sign = config.GameIconSprite;
        textComponent?.Value = config.PromotionText;
    }

    void Enter(CrossPromotionPanelState state)
    {
        // Entering the present state again must not restart its timer.
        if (state == currentState) return;
        currentState = state;
        timer = currentStateFullDuration = state switch
        {
            CrossPromotionPanelState.IsHidden => config!.FrequencyOfPromoInMinutes * 60,
            CrossPromotionPanelState.IsShown => config!.DurabilityOfPromo,
            _ => animationDuration,
        };
    }

    protected override void Frame()
    {
        if (currentState == CrossPromotionPanelState.None) return;
        // Real time, so that the strip also moves while the game's clock is held.
        timer -= Clock.RealFrameTime;
        // This must come before the share is worked out: Enter refills the timer, so a new state
        // starts at 0 done. After IsGoingToHide, 3 + 1 wraps to 0, IsHidden.
        if (timer <= 0) Enter((CrossPromotionPanelState)(((int)currentState + 1) % 4));
        float done = 1 - timer / currentStateFullDuration;
        float share = currentState switch
        {
            CrossPromotionPanelState.IsHidden => 0,
            CrossPromotionPanelState.IsGoingToShow => done,
            CrossPromotionPanelState.IsShown => 1,
            _ => 1 - done,
        };
        // A share of 0 pushes the strip out by its full height, 0.75 by a quarter of it, and 1
        // leaves it in place.
        strip.Shift = new(0, (1 - share) * strip.Up.Size);
    }

    public void GoToLink()
    {
        // Where no OpenPage is set, the click just hides the strip.
        World.Outside.OpenPage?.Invoke(config!.PromoLink);
        HidePromo();
    }

    /// <summary>
    /// IsHidden follows as usual, so the full wait begins anew.
    /// </summary>
    public void HidePromo() => Enter(CrossPromotionPanelState.IsGoingToHide);
}
