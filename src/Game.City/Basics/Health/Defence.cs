/*
 * Holds a share for each kind of damage, which HitEntity.OnHit reads through GetValue to reduce a
 * hit. Changes made by the methods here go through SetValue, which keeps each share between
 * MinLimit and MaxLimit. The operators work on a copy and leave their operands unchanged, while
 * Set, Add and Sub change the object itself.
 */
namespace Game.Character.CharacterController;

/// <summary>How much of each kind of damage somebody stops.</summary>
public sealed class Defence
{
    public List<DefencePrimitive> defencePrimitives = [];
    public float MinLimit;
    public float MaxLimit = 1;

    /// <summary>
    /// Only reserves room; no entry is added.
    /// </summary>
    public void Init(int capacity) => defencePrimitives.EnsureCapacity(capacity);

    /// <summary>The last entry counts: whoever authors a kind twice overrides the first one.</summary>
    public float GetValue(DamageType type)
    {
        for (int i = defencePrimitives.Count - 1; i >= 0; i--)
            if (defencePrimitives[i].DamageType == type) return defencePrimitives[i].DefenceMultiplier;
        // A kind without an entry is not stopped at all.
        return 0;
    }

    public void SetValue(DamageType type, float value)
    {
        // Should the limits cross, MinLimit wins, as it is applied last.
        value = Math.Max(MinLimit, Math.Min(value, MaxLimit));
        foreach (var entry in defencePrimitives)
        {
            if (entry.DamageType != type) continue;
            entry.DefenceMultiplier = value;
            return;
        }
        defencePrimitives.Add(new() { DamageType = type, DefenceMultiplier = value });
    }

    /// <summary>Kinds that the other one lacks stay as they are.</summary>
    public void Set(Defence other)
    {
        (MinLimit, MaxLimit) = (other.MinLimit, other.MaxLimit);
        foreach (var entry in other.defencePrimitives) SetValue(entry.DamageType, entry.DefenceMultiplier);
    }

    /// <summary>
    /// The limits are summed first because SetValue clamps to them: 0.7 and 0.6, each with a
    /// MaxLimit of 1, give 1.3 under a MaxLimit of 2.
    /// </summary>
    public void Add(Defence other)
    {
        (MinLimit, MaxLimit) = (MinLimit + other.MinLimit, MaxLimit + other.MaxLimit);
        foreach (var entry in other.defencePrimitives) SetValue(entry.DamageType, GetValue(entry.DamageType) + entry.DefenceMultiplier);
    }

    /// <summary>
    /// The limits stay, and the clamp can swallow part of the loss: 0.3 less 0.5 gives 0 with a
    /// MinLimit of 0, and adding 0.5 again gives 0.5.
    /// </summary>
    public void Sub(Defence other)
    {
        foreach (var entry in other.defencePrimitives) SetValue(entry.DamageType, GetValue(entry.DamageType) - entry.DefenceMultiplier);
    }

    public static Defence operator +(Defence a, Defence b)
    {
        var sum = Copy(a);
        sum.Add(b);
        return sum;
    }

    public static Defence operator -(Defence a, Defence b)
    {
        var rest = Copy(a);
        rest.Sub(b);
        return rest;
    }

    public static Defence operator *(Defence a, float factor)
    {
        var product = Copy(a);
        // Each kind is already in the copy, so SetValue changes entries in place and the list
        // doesn't grow while it is walked.
        foreach (var entry in product.defencePrimitives) product.SetValue(entry.DamageType, product.GetValue(entry.DamageType) * factor);
        return product;
    }

    public static Defence Copy(Defence other)
    {
        var copy = new Defence();
        copy.Set(other);
        return copy;
    }
}
