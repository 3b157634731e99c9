/*
 * Gives this panel an Instance of its own, apart from other gun panels.
 */
namespace Game.GlobalComponent;

public sealed class TankControlPanel : GunPanel<TankControlPanel>;
