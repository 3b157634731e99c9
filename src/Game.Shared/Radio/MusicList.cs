/*
 * Holds the stations that RadioManager picks by index and steps through in a circle.
 */
namespace Game.GlobalComponent;

public sealed class MusicList : BaseListScriptable<RadioStation>;
