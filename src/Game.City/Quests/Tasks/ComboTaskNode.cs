/*
 * Holds the settings of a combo step, which ToPo copies into a new ComboTask; Breath keeps that
 * task's default.
 */
namespace Game.GlobalComponent.Qwest;

public sealed class ComboTaskNode : TaskNode
{
    public bool WeaponDependent = true;
    public WeaponNameList RequiredWeapon = WeaponNameList.Any;
    public int RequiredComboCount = 10;

    public override BaseTask ToPo() => ToPoBase(new ComboTask
    {
        WeaponDependent = WeaponDependent, RequiredWeapon = RequiredWeapon, RequiredComboCount = RequiredComboCount,
    });
}
