namespace Game.Character;

/// <summary>One of the player's numbers, with its bounds.</summary>
public class InfoItem(int start = 0, int minValue = 0, int maxValue = InfoItem.UniversalMaxValue, float vipMultipler = 1, int changeToSave = 1)
{
    public const int UniversalMaxValue = 1_000_000;

    public readonly int Start = start;

    int lastSavedValue = start;

    public float GetVipMult => vipMultipler;                // percent for each VIP level
    public int GetMaxValue => maxValue;

    public virtual int Value { get; protected set; } = start;

    /// <summary>What was asked for last, with its bonus, whether or not there was room for it.</summary>
    public int GetLastValueChange { get; private set; }

    /// <summary>What has been spent must be gone after a crash, too, or the goods would stay and the money come back.</summary>
    public bool AvaibleToSave => Value < lastSavedValue || Value - lastSavedValue >= changeToSave;

    public bool IsNews => Value != lastSavedValue;

    public InfoItem Copy() => new(Start, minValue, maxValue, vipMultipler, changeToSave);

    public void ChangeCurrentValue(int amount, int vipLevel = 0)
    {
        GetLastValueChange = vipLevel == 0 ? amount : (int)(amount + amount * (vipMultipler * vipLevel) / 100);
        Value = (int)Math.Clamp((long)Value + GetLastValueChange, minValue, maxValue);
    }

    public void OnValueSave() => lastSavedValue = Value;
}
