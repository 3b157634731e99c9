/*
 * Runs a quest written as JSON on a QuestStage, and opens a second stage on the same MemoryFile to
 * see what was really saved.
 */
namespace Game.Tests;

/// <summary>What quests have to bear.</summary>
public sealed class QuestTests
{
    /// <summary>
    /// Whatever is passed as more stands right before "Tasks", so it has to end with a comma.
    /// </summary>
    static string Quest(string name, string tasks, string more = "")
        => $$"""{"Name": "{{name}}", "QwestTitle": "{{name}}", "Chapter": "test", "Rewards": {"MoneyReward": 100}, {{more}} "Tasks": [{{tasks}}]}""";

    /// <summary>Whoever quits in the middle of a brawl finds his own weapon where it was.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AWeaponThatIsLentIsNeverSaved(bool hasOwn)
    {
        // Without a weapon of his own 0 is expected, which is also what a missing key gives at the
        // end.
        int own = hasOwn ? Arms.NumberOf(Blades.Bat) : 0, lent = Arms.NumberOf(Blades.Baguette);
        var file = new MemoryFile();
        string brawl = Quest("Brawl", $$"""{"Name": "Quarrels", "Node": "MassacreTaskNode", "WeaponItemID": {{lent}}, "RequiredVictimsCount": 2}""");
        using (var stage = new QuestStage(brawl, store: file))
        {
            var weapons = stage.Player.WeaponController;
            int slot = weapons.WeaponSet.FirstSlotOfType(WeaponSlotTypes.Melee);
            if (!hasOwn) weapons.UnEquipWeapon(slot);
            stage.TakeAll();
            Assert.Equal(Blades.Baguette, weapons.CurrentWeapon!.Object.Template);
            // Equipping something else while he holds the loan makes the game save at the worst
            // moment.
            StuffManager.Instance!.EquipItem(ItemsManager.Instance.GetItem(Abilities.Rope), equipOnly: true);       // saves what he has
            PlayerStoreProfile.SaveLoadout();
            stage.Play.Advance(0.1f);
        }
        using (new QuestStage(brawl, store: file))
        {
            Assert.Equal(own, PlayerStoreProfile.CurrentLoadout.Weapons.GetValueOrDefault(Loadout.KeyFromWeaponSlot(1)));
        }
    }
}
