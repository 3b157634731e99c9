/*
 * Covers the garage with a white page for as long as the game has to ask for its files. The
 * constructor makes three texts, to ask, to insist and to thank, and hands them to
 * garage.permission; of these only the first isn't hidden at the start. The asking button gets no
 * action here, but carries the component apb.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Explains why the game has to read files, where a system doesn't let it by itself.</summary>
public sealed class PermissionPanel : Panel
{
    public PermissionPanel(MainGarageManager garage) : base("Permission")
    {
        this.On(new Skin(0, Palette.White)).Hidden();
        var permission = garage.permission;
        permission.permissionAskParent = Words("The garage is still locked",
            "The cars lie in the game's own files, and your device keeps those shut. Please let the game read them.");
        permission.permissionDeniedParent = Words("No key, no cars",
            "Without its files the game has nothing to show. It reads nothing else.").Hidden();
        permission.thanksForPermissionParent = Words("Thank you", "The doors are opening.").Centre().Hidden();
        permission.apb = new() { mgm = garage };
        var ask = new Button("Let it read") { Look = Button.Act };
        ask.Add(permission.apb);
        permission.permissionRequiredWindowParent = new Column(28)
        {
            permission.permissionAskParent, permission.permissionDeniedParent, new Row(18) { new Button("Quit", garage.messages.ExitGame), ask },
        }.Centre().Wide(760);
        // The thanks stand beside the window and not in it, so they can be seen while the window
        // and its buttons are off.
        Add(permission.permissionRequiredWindowParent, permission.thanksForPermissionParent);
        // Check isn't added here. Whoever builds the panel has to put it into the scene, or
        // nothing looks after the panel through it.
        Check = new() { PermissionRequiredParent = this, mgm = garage };
    }

    /// <summary>Hangs above the panel, which is off as long as all is well.</summary>
    public CheckPermission Check { get; }

    static Column Words(string heading, string words)
        => new(12) { new Text(heading, TextStyle.Title), new Text(words, ink: Palette.AsphaltLight) { IsParagraph = true } };
}
