/*
 * Leads the player into the workshop screens for looks and parts, and back out one level at a
 * time. OpenVisual and OpenParts go in through EnterWorkshop, which notes the place in currentMenu
 * and currentCustomizationMenu. LeaveCustomisation reads the second of them to decide which screen
 * to clear away and where to land: paint and metal pickers go back to their list of areas, the
 * other screens to the main list, and the main list to the cars. Each way back must therefore
 * leave currentCustomizationMenu naming the screen it has landed on.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>In and out of the screens for looks. Whatever wasn't paid is undone on the way out.</summary>
public sealed partial class MainGarageManager
{
    const float Away = -200;                            // where lists of buttons wait, below their place

    public void OpenVisual()
    {
        // Only an owned car can be worked on; for any other the call ends before anything on the
        // screen has changed.
        if (!IsOwned(scp.carID)) return;
        EnterWorkshop("CUSTOMIZE", "Visual", "PAINT");
        FadeIn(visualParent);
        leftrightarrowbtn.IsShown = false;
    }

    /// <summary>What is bolted on, without the colours.</summary>
    public void OpenParts()
    {
        if (!IsOwned(scp.carID)) return;
        leftrightarrowbtn.IsShown = false;
        EnterWorkshop("PARTS", "Parts", "INSTALL");
        FadeIn(partsParent);
    }

    /// <summary>
    /// `menu` decides which main list ShowMainList brings back later, and "Main" makes the next
    /// step back leave the workshop.
    /// </summary>
    void EnterWorkshop(string title, string menu, string install)
    {
        StartRoutine(ChangeTitle(title));
        TakeShownCar();
        (currentMenu, currentCustomizationMenu) = (menu, "Main");
        Move(cameraCenter, y: 1);
        selectCarParent.IsShown = topLeftButtonsParent.IsShown = false;
        backButtonObject.IsShown = true;
        installTextLabel.Value = install;
    }

    void LeaveCustomisation()
    {
        // Hidden whichever screen is being left. A name that matches no case below changes nothing
        // further.
        paintedSprite.IsShown = false;
        switch (currentCustomizationMenu)
        {
            case "Main": LeaveVisual(); break;
            case "PaintMain": ReturnToMain(paintButtonsPivot, paintButtonsParent); break;
            case "MetalMain": ReturnToMain(metalButtonsPivot, metalButtonsParent); break;
            case "Paint":
                HidePicker(softnessSlider);
                ReturnToAreas(allPaintButtons, paintButtonsPivot, "PaintMain");
                // Has to come after ReturnToAreas, which has just shown every button of the array,
                // this one included.
                allPaintButtons[0].IsShown = false;
                break;
            case "Metal":
                HidePicker(softnessSlider, metalSelectorParent, selectorDotsParent);
                // Placed at -200 at once, so that the move in ReturnToAreas has a way to go up to
                // 0.
                metalButtonsPivot.Shift = new(0, Away);
                ReturnToAreas(allMetalButtons, metalButtonsPivot, "MetalMain");
                break;
            case "Vinyls": ReturnFromPicker(selectorDotsParent); break;
            case "WindowTint": ReturnFromPicker(selectorDotsParent, tintSlider); break;
            case "Leds": LeaveLights(); break;
            case "Rims" or "BodyParts": LeaveParts(); break;
            case "TuningStance": LeaveStance(); break;
        }
    }

    // ---- to the cars ---------------------------------------------------------------------------------------------------

    void LeaveVisual()
    {
        currentMenu = "Garage";
        TweenCamera(-140, cameraStartZ, 0, 0, 5);
        visualParent.IsShown = false;
        ReturnToCars();
        LookFromCarMenu();
    }

    // ---- to the list of what can be changed ------------------------------------------------------------------------------

    void ReturnToMain(Element leaving, Element parent)
    {
        Move(leaving, Away, 0.4f);
        parent.IsShown = false;
        ShowMainList(0.6f);
        currentCustomizationMenu = "Main";
    }

    /// <summary>
    /// Goes by currentMenu: for "Parts" the whole panel is shown at once and `seconds` plays no
    /// role, otherwise the buttons are shown again and their row slides to 0 in that time.
    /// </summary>
    void ShowMainList(float seconds)
    {
        if (currentMenu == "Parts")
        {
            ShowTitle("PARTS");
            partsParent.IsShown = true;
            return;
        }
        ShowTitle("CUSTOMIZE");
        foreach (var button in allVisualButtons) button.IsShown = true;
        Move(visualButtonsPivot, 0, seconds);
    }

    /// <summary>
    /// For pickers that lead straight back to the main list, vinyls and window tint. Paint and
    /// metal stop at their areas first, through ReturnToAreas.
    /// </summary>
    void ReturnFromPicker(params ReadOnlySpan<Element> more)
    {
        HidePicker(more);
        TheManager.SetPartColors();
        ShowMainList(0.6f);
        ReturnCamera();
        currentCustomizationMenu = "Main";
    }

    /// <summary>
    /// Hides what the colour pickers have in common; `more` takes what belongs to a single one,
    /// such as the tint slider.
    /// </summary>
    void HidePicker(params ReadOnlySpan<Element> more)
    {
        colorSetterParent.IsShown = installButton.IsShown = customizationCostParent.IsShown = false;
        foreach (var element in more) element.IsShown = false;
    }

    /// <summary>
    /// `menu` is also the state that LeaveCustomisation reads next, so it has to be one of its
    /// cases. Only "PaintMain" gives the title PAINT; any other name gives METAL.
    /// </summary>
    void ReturnToAreas(Element[] areas, Element pivot, string menu)
    {
        foreach (var button in areas) button.IsShown = true;
        Move(pivot, 0, 0.6f);
        TheManager.SetPartColors();
        ReturnCamera();
        currentCustomizationMenu = menu;
        ShowTitle(menu == "PaintMain" ? "PAINT" : "METAL");
    }

    /// <summary>To where one sees all that can be chosen.</summary>
    void ReturnCamera()
    {
        Turn(cameraCenter, x: 5, y: -140);
        Move(myCamera, 0, 0, cameraStartZ, 2, Ease.OutCubic, isLocal: true);
        Move(cameraCenter, y: 1, ease: Ease.OutCubic);
    }

    // ---- from what is bolted on ------------------------------------------------------------------------------------------

    void LeaveParts()
    {
        selectorDotsParent.IsShown = rimSizeSetterParent.IsShown = customizationCostParent.IsShown = false;
        PutPartsOn(TheManager.carObject);
        ReturnFromParts();
    }

    void LeaveStance()
    {
        tuningStanceParent.IsShown = customizationCostParent.IsShown = false;
        // Applies the camber and height that Stance holds at this moment, so a value written there
        // beforehand stays on the car.
        TheManager.SetSuspension(TheManager.Stance.Camber, TheManager.Stance.Height);
        // Otherwise the last steering input would still be set after the screen has gone.
        TheManager.kerv_controller.steerInput = 0;
        ReturnFromParts();
    }

    /// <summary>
    /// The common end of LeaveParts and LeaveStance. Unlike ReturnFromPicker it sets no colours,
    /// and it brings the camera back with TweenCamera instead of ReturnCamera.
    /// </summary>
    void ReturnFromParts()
    {
        installButton.IsShown = false;
        ShowMainList(0.5f);
        Move(cameraCenter, y: 1);
        currentCustomizationMenu = "Main";
        TweenCamera(-140, cameraStartZ, 0, 0, 5);
    }
}
