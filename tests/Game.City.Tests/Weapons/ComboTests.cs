/*
 * Checks how kills add up to combos and what the combo effects do to the hero's weapon, speed,
 * defence and protection. Most tests set up a HeroStage, choose a weapon and call Kill, which
 * sends a fatal hit from the player through the normal damage path; ComboManager then holds an
 * overall count and one for the weapon. Others start an effect directly to see how it stacks and
 * ends. The manager is reached through its static Instance, so the stage must exist first.
 */
namespace Game.Tests;

public sealed class ComboTests
{
    /// <summary>
    /// Each call adds a new victim 50 metres away, well out of the fight. The ability is set before
    /// the hit, because the kill is counted while the hit is dealt with.
    /// </summary>
    static void Kill(HeroStage stage, WeaponNameList ability = WeaponNameList.None)
    {
        var victim = World.Current.Add(new SceneObject("Victim", position: new(50, 0, 0)) { new Dummy() }).Get<Dummy>();
        victim.KilledByAbillity = ability;
        victim.OnHit(DamageType.Bullet, stage.Player, damage: 1000, Vector3.Zero, Vector3.Zero, defenceReduction: 0);
    }

    /// <summary>
    /// The caller owns the stage and has to dispose it.
    /// </summary>
    static HeroStage Begin(WeaponSlotTypes slot)
    {
        var stage = new HeroStage();
        stage.Draw(slot);
        return stage;
    }

    [Fact]
    public void KillsCountWhileTheyFollowOneAnother()
    {
        using var stage = Begin(WeaponSlotTypes.Additional);
        var combos = ComboManager.Instance!;
        for (int i = 0; i < 3; i++)
        {
            Kill(stage);
            stage.Play.Advance(1);
        }
        Assert.Equal("X3 COMBO with Gull 9", combos.ComboMeterText!.Value);
        // Another weapon starts its own count at 1, while the overall count goes on to 4.
        stage.Player.WeaponController.ChooseSlot(0);
        Kill(stage);
        Assert.Equal((4, 1), (combos.OverallComboInfo.ComboMultiplier, combos.WeaponComboInfo.ComboMultiplier));
        stage.Player.WeaponController.ChooseSlot(1);
        Kill(stage, WeaponNameList.SuperKick);          // the bat has nothing to say about kicks
        Assert.Equal(("X5 COMBO with Kick", true), (combos.ComboMeterText.Value, combos.ComboPanel!.IsShown));
        combos.UpdateComboMeter(0, "", turnOff: true);  // a quest counts other ones
        Assert.False(combos.ComboPanel.IsShown);
        Kill(stage);
        Assert.True(combos.ComboPanel.IsShown);
        // Just past the longest pause allowed between two kills, so the overall count falls back
        // to 0 and the panel goes.
        stage.Play.Advance(combos.MaxTimeBetweenKills + 0.1f);
        Assert.Equal((0, false), (combos.OverallComboInfo.ComboMultiplier, combos.ComboPanel.IsShown));
    }

    [Fact]
    public void TheBatHitsHarderForAWhileAndNoLongerOnceItIsPutAway()
    {
        using var stage = Begin(WeaponSlotTypes.Melee);
        var bat = stage.Player.WeaponController.CurrentWeapon!;
        float usual = bat.Damage;
        // No time passes between the seven kills, so none of the effect has run out when the
        // damage is read.
        for (int i = 0; i < 7; i++) Kill(stage);
        Assert.Equal(usual * 1.45f, bat.Damage, tolerance: 0.01f);
        stage.Player.WeaponController.ChooseSlot(0);
        // Nothing advances after the change of slot and no tolerance is given: the change itself
        // must take the bonus away and bring back the exact value.
        Assert.Equal(usual, bat.Damage);
    }

    [Theory]
    [InlineData(2, 1.3f)]
    [InlineData(5, 1.5f)]           // more than it can be worth
    [InlineData(9, 1.5f)]
    public void ALongComboIsWorthManyStacksAtOnce(int kills, float faster)
    {
        using var stage = Begin(WeaponSlotTypes.None);
        var legs = stage.Hero.Get<AnimationController>();
        float usual = legs.ClimbingSpeed;
        // With MultAsStackCount one start takes the multiplier as the number of stacks. Two give
        // 0.3 more speed and five only 0.5, so a ceiling applies besides MaxStacks, and nine kills
        // gain nothing further.
        var haste = stage.Hero.Add(new SpeedBurstCombo { MultAsStackCount = true, MaxStacks = 5 });
        haste.StartEffect(new ComboManager.ComboInfo { ComboMultiplier = kills });
        Assert.Equal(usual * faster, legs.ClimbingSpeed, tolerance: 0.001f);
        haste.StopEffect();
        Assert.Equal(usual, legs.ClimbingSpeed);
    }

    [Fact]
    public void ArmourThatIsBoughtMeanwhileStays()
    {
        using var stage = Begin(WeaponSlotTypes.None);
        var burst = stage.Hero.Add(new DefenceBurstCombo { DefencePerStack = new() });
        burst.StartEffect(new ComboManager.ComboInfo { ComboMultiplier = 1 });
        // The stat is bought while the burst is running. If the end of the burst put back the
        // defence from before its start, the purchase would be lost.
        StatsManager.SaveStat(StatsList.BulletsDefence, 5);
        stage.Player.UpdateStats(resetCurrent: false);
        float bought = stage.Player.Defence.GetValue(DamageType.Bullet);
        Assert.True(bought > 0);
        burst.StopEffect();
        Assert.Equal(bought, stage.Player.Defence.GetValue(DamageType.Bullet));
    }

    [Fact]
    public void WhomHeRunsOverCountsAlsoWhenTheFallKills()
    {
        using var stage = new HeroStage(things: static () => [HeroStage.NoStreets()]);
        var play = stage.Play;
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3.2f);
        play.Advance(1.5f);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(car, false);
        play.Advance(0.5f);
        var runner = PoolManager.Instance.GetFromPool<HumanoidStatusNPC>(CityPeople.TemplateOf("VelvetRunner"), new(3.2f, 0, 6), Quaternion.Identity);
        // At most four seconds. The speed is set anew in each step, since the impact would slow
        // the car. The loop ends once the runner's object is switched off, when a ragdoll may have
        // taken his place.
        for (int i = 0; i < 200 && runner.Object.IsOn; i++)
        {
            car.MainRigidbody.Velocity = new(0, 0, 8);
            play.Advance(0.02f);
        }
        // If the car didn't kill him, the ragdoll dies of a blow without an attacker, as from a
        // fall. The kill must be credited to the driver all the same.
        if (!runner.Dead) play.Find<RagdollStatus>().OnHit(DamageType.Collision, null, 1000, Vector3.Zero, Vector3.UnitY, 0);
        Assert.Equal((35, "X1 COMBO with your ride"), (PlayerInfoManager.Experience, ComboManager.Instance!.ComboMeterText!.Value));
    }

    /// <summary>They count, but whoever runs over passers-by isn't cheered for it.</summary>
    [Theory, InlineData("Student", false), InlineData("VelvetRunner", true)]
    public void OnlyFoesUnderHisWheelsArePraised(string who, bool isPraised)
    {
        using var stage = new HeroStage(things: static () => [HeroStage.NoStreets()]);
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3.2f);
        stage.Play.Advance(1);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(car, false);
        stage.Play.Advance(0.5f);
        var combos = ComboManager.Instance!;
        // The kills are reported directly while he sits in the car, so nobody has to be hit. Both
        // kinds count to 2; only the panel differs.
        for (int i = 0; i < 2; i++)
            combos.ComboCount(PoolManager.Instance.GetFromPool<HumanoidStatusNPC>(CityPeople.TemplateOf(who), new(20 + i, 0, 6), Quaternion.Identity));
        Assert.Equal((2, isPraised), (combos.OverallComboInfo.ComboMultiplier, combos.ComboPanel!.IsShown));
    }

    [Fact]
    public void AFinisherStandsAloneAndThenTheCountBeginsAnew()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(0.3f);
        var (blades, usual) = (stage.Draw(Blades.NeonTubes), stage.Player.Defence);
        float damage = blades.Damage;
        // The sixth kill has swapped the player's Defence for another object; the seventh, the
        // finisher, puts the usual one back and raises the damage by 0.6 instead.
        for (int i = 0; i < 6; i++) Kill(stage);
        Assert.NotSame(usual, stage.Player.Defence);
        Kill(stage);
        Assert.Equal((usual, damage * 1.6f), (stage.Player.Defence, blades.Damage));
        // The finisher has run 5 seconds when the next kill comes and 6.1 when the damage is read.
        // Had that kill prolonged it, the bonus would still be there.
        stage.Play.Advance(5);
        Kill(stage);                                    // doesn't make it last longer
        stage.Play.Advance(1.1f);
        Assert.Equal((damage, 0), (blades.Damage, ComboManager.Instance!.WeaponComboInfo.ComboMultiplier));
        Kill(stage);
        Assert.Equal(1, ComboManager.Instance.WeaponComboInfo.ComboMultiplier);
    }

    [Fact]
    public void AProtectionIsGivenBackOnce()
    {
        using var stage = Begin(WeaponSlotTypes.None);
        var shield = new ImuneToFallCombo { CollisionInvul = true, MaxStacks = 3 };
        stage.Hero.Add(shield);
        stage.Player.RDCollInvul = true;            // flight protects him, too
        // Five starts exceed the three stacks allowed. The effect then ends twice, once by time
        // and once by StopEffect, and neither may take away what flight has claimed.
        for (int i = 0; i < 5; i++) shield.StartEffect();
        stage.Play.Advance(shield.EffectDuration + 0.1f);
        shield.StopEffect();
        Assert.True(stage.Player.RDCollInvul);
        // One release by flight has to be enough; a claim left over from the five starts would
        // keep the protection on.
        stage.Player.RDCollInvul = false;
        Assert.False(stage.Player.RDCollInvul);
    }

    [Theory]
    [InlineData(5, false, 6)]
    [InlineData(5, true, 10)]
    [InlineData(0, false, double.PositiveInfinity)]
    public void WhatIsSeenOfItEndsInTime(float duration, bool adds, double end)
    {
        using var stage = new HeroStage();
        var look = new BaseParticlesVFX { EffectDuration = duration, StackableDuration = adds, ParticleEffects = [new() { PlaysAtOnce = false }] };
        stage.Hero.Add(new SceneObject("Look") { look, look.ParticleEffects[0] });
        look.StartEffect();
        stage.Play.Advance(1);
        look.StartEffect();
        // The second start comes at 1 second. Without adding, it runs 5 more and ends at 6; with
        // adding, 5 and 5 make 10. This stops 0.1 before the end, and the next step goes 0.1 past
        // it. An endless effect is looked at around 30 seconds instead.
        stage.Play.Advance((float)Math.Min(end, 30) - 1.1f);
        Assert.True(look.ParticleEffects[0].IsEmitting);
        stage.Play.Advance(0.2f);
        Assert.Equal(end > 30, look.ParticleEffects[0].IsEmitting);
    }
}
