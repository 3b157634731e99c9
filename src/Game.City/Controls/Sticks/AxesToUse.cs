/*
 * Picks which of its two axes a ScreenControl registers and follows.
 */
namespace Game.GlobalComponent;

public enum AxesToUse { Both, OnlyHorizontal, OnlyVertical }
