/*
 * Checks what putting clothes on and taking them off does to the hero: his health and defence, his
 * mesh, his skin slots, his abilities and the saved loadout. Some tests use real pieces from
 * ItemsManager; the others make small items with IDs above 9000 and register them with Sew before
 * StuffManager equips them. Each test builds its own HeroStage and advances it a little first. A
 * new day is played either by a second stage on the same store or by starting the managers again.
 */
namespace Game.Tests;

public sealed class ClothesTests
{
    /// <summary>
    /// Item numbers. They also turn up in the name of the mesh, where the first test looks for
    /// them.
    /// </summary>
    const int Harbour = 303, Market = 323;

    /// <summary>
    /// The cast throws if the number belongs to an item that is no skin.
    /// </summary>
    static GameItemSkin Piece(int number) => (GameItemSkin)ItemsManager.Instance.GetItem(number)!;

    [Fact]
    public void HeWearsWhatHePutOnAlsoTomorrowAndOnTheGround()
    {
        // Both stages share this store, so the second one knows of the clothes only what the first
        // one saved.
        var file = new MemoryFile();
        float health;
        using (var stage = new HeroStage(store: file))
        {
            stage.Play.Advance(0.2f);
            health = stage.Player.Health.Max;
            ShopManager.Instance!.Give(Piece(Harbour), onBuy: true);
            ShopManager.Instance.Give(Piece(Market), onBuy: true);
            Assert.Equal(health + 6, stage.Player.Health.Max);
            Assert.Contains("303", stage.Hero.Get<MovingModel>().Mesh.Name);
        }
        using var tomorrow = new HeroStage(store: file);
        tomorrow.Play.Advance(0.2f);
        Assert.Equal(health + 6, tomorrow.Player.Health.Max);
        string look = tomorrow.Hero.Get<MovingModel>().Mesh.Name;
        Assert.Equal((true, true), (look.Contains("303"), look.Contains("323")));
        // The ragdoll has a model of its own and must wear the same, or he would change clothes as
        // he falls.
        Assert.Equal(look, PlayerManager.Instance.DefaultRagdollStuffHelper!.Object.Get<MovingModel>().Mesh.Name);
        // With equipOnly false a piece that he already wears comes off. The 6 points of health go
        // with it, though he keeps the other piece on.
        ShopManager.Instance!.Equip(Piece(Harbour), equipOnly: false);
        Assert.Equal(health, tomorrow.Player.Health.Max);
    }

    [Fact]
    public void WhatHePutsOnWhileSomebodyStandsInForHimHelpsHim()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(0.2f);
        float health = stage.Player.Health.Max;
        PlayerManager.Instance.SwitchPlayer(StandIns.Grandmother);
        stage.Play.Advance(0.2f);
        // Given while the grandmother is being played; the 6 points must be found on the hero once
        // he is back.
        ShopManager.Instance!.Give(Piece(Harbour), onBuy: true);
        PlayerManager.Instance.ResetPlayer();
        Assert.Equal(health + 6, stage.Player.Health.Max);
    }

    /// <summary>A piece finds its cloth by the colours that the hero was made with. Whoever paints him anew learns here that it no longer does.</summary>
    [Fact]
    public void ClothesAreSeenOnHim()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(0.2f);
        GameItemClothes[] outfit = [.. new[] { Harbour, 323, 332 }.Select(static number => (GameItemClothes)Piece(number))];
        foreach (var piece in outfit) StuffManager.Instance!.EquipSkin(piece);
        HashSet<Colour> seen = [];
        // Painted is used only to look: each colour is noted and handed back unchanged.
        stage.Hero.Get<MovingModel>().Mesh.Painted("", (_, _, colour) =>
        {
            seen.Add(colour);
            return colour;
        });
        Assert.All(outfit.SelectMany(static piece => piece.SkinMaterials), colour => Assert.Contains(colour, seen));
    }

    sealed class Trick : GameItemAbility
    {
        protected override void Switch(bool on) { }
    }

    /// <summary>
    /// Each item needs an object in the world and an entry in ItemsManager, since slots and loadout
    /// hold only IDs and the item has to be found by them.
    /// </summary>
    static void Sew(HeroStage stage, params GameItem[] items)
    {
        foreach (var item in items)
        {
            stage.Play.World.Add(new SceneObject($"Item {item.ID}") { item });
            ItemsManager.Instance.AddItem(item);
        }
    }

    /// <summary>A start shows what he wore. It puts nothing on that he has taken off, and takes nothing away that he can do.</summary>
    [Fact]
    public void NobodyIsDressedAnewOvernight()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(0.2f);
        var trick = new Trick { ID = 9001, IsActive = true };
        // Tie and mask claim the same slot, so only one of them can be worn. The tie belongs to
        // the suit, the trick to the mask.
        GameItemAccessory tie = new() { ID = 9002, OccupiedSlots = [SkinSlot.Mask] },
            mask = new() { ID = 9003, OccupiedSlots = [SkinSlot.Mask], RelatedAbilitys = [trick] };
        var suit = new GameItemClothes { ID = 9004, OccupiedSlots = [SkinSlot.Body], RelatedAccesories = [tie] };
        tie.ModelPrefab = mask.ModelPrefab = new("Thing", static () => new("Thing"));
        Sew(stage, trick, tie, mask, suit);
        var manager = StuffManager.Instance!;
        manager.EquipSkin(suit);
        manager.EquipSkin(mask);                // in place of the tie
        PlayerAbilityManager.AddAbility(trick, 2);

        // Init and LoadAbilities stand for the next start. Equipping the suit anew would bring its
        // tie along and push out the mask, so the slot would hold 9002 and not 9003.
        manager.Init();
        PlayerAbilityManager.LoadAbilities();
        Assert.Equal((9004, 9003), (StuffManager.IDInSkinSlot(SkinSlot.Body), StuffManager.IDInSkinSlot(SkinSlot.Mask)));
        Assert.True(PlayerAbilityManager.IsAbilityAdded(trick));
    }

    /// <summary>A suit takes the place of a shirt and of sleeves; each of them goes whole, with what it could do.</summary>
    [Fact]
    public void WhatIsInTheWayComesOff()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(0.2f);
        var trick = new Trick { ID = 9001, IsActive = true };
        // The shirt shares only Body with the suit, yet its Hands slot must be emptied too, as a
        // piece can't be worn in part.
        GameItemClothes shirt = new() { ID = 9002, OccupiedSlots = [SkinSlot.Body, SkinSlot.Hands], RelatedAbilitys = [trick] },
            sleeves = new() { ID = 9003, OccupiedSlots = [SkinSlot.Arms] };
        GameItemAccessory tie = new() { ID = 9004, OccupiedSlots = [SkinSlot.Mask], ModelPrefab = new("Tie", static () => new("Tie")) };
        GameItemClothes suit = new() { ID = 9005, OccupiedSlots = [SkinSlot.Body, SkinSlot.Arms], RelatedAccesories = [tie] };
        Sew(stage, trick, shirt, sleeves, tie, suit);
        var manager = StuffManager.Instance!;
        manager.EquipSkin(shirt);
        manager.EquipSkin(sleeves);
        PlayerAbilityManager.AddAbility(trick, 2);
        // Only the sleeves are reported, though the shirt gives way as well.
        Assert.Equal([sleeves], StuffManager.GetSkinConflicts(suit));

        manager.EquipSkin(suit);
        // An empty slot reads 0. The tie, 9004, came on with the suit without being equipped by
        // itself.
        Assert.Equal((9005, 9005, 0, 9004), (StuffManager.IDInSkinSlot(SkinSlot.Body), StuffManager.IDInSkinSlot(SkinSlot.Arms),
            StuffManager.IDInSkinSlot(SkinSlot.Hands), StuffManager.IDInSkinSlot(SkinSlot.Mask)));
        Assert.False(PlayerAbilityManager.IsAbilityAdded(trick));
        // One child means that the tie's model hangs there once; it has to go again when the suit
        // comes off.
        Assert.Equal(1, manager.CurrentHelper!.Placeholders[SkinSlot.Mask].Children.Count);
        manager.UnequipSkin(suit, withAbility: true);
        Assert.DoesNotContain(PlayerStoreProfile.CurrentLoadout.GetEquipedSkinIDs(), static id => id > 9000);
        Assert.Equal(0, manager.CurrentHelper.Placeholders[SkinSlot.Mask].Children.Count);
    }

    /// <summary>
    /// Keeps a list and not a flag, so that a second OnEquip without an OnUnequip between them
    /// shows as two entries.
    /// </summary>
    sealed class Hat : GameItemAccessory
    {
        public readonly List<Player> Wearers = [];

        public override void OnEquip(Player hero) => Wearers.Add(hero);
        public override void OnUnequip(Player hero) => Wearers.Remove(hero);
    }

    /// <summary>Also when another hat pushes it off, and after a night.</summary>
    [Fact]
    public void AHatWorksWhileHeWearsIt()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(0.2f);
        Hat first = new() { ID = 9001 }, second = new() { ID = 9002 };
        foreach (var hat in (Hat[])[first, second]) (hat.OccupiedSlots, hat.ModelPrefab) = ([SkinSlot.Hat], new("Hat", static () => new("Hat")));
        Sew(stage, first, second);
        StuffManager.Instance!.EquipSkin(first);
        // Equipping what he already wears neither takes it off nor calls OnEquip again.
        StuffManager.Instance.EquipSkin(first);
        Assert.Single(first.Wearers);
        StuffManager.Instance.EquipSkin(second);
        Assert.Equal((0, 1), (first.Wearers.Count, second.Wearers.Count));
        ItemsInUse.End();
        // Emptied by hand, so that the one wearer counted below can come only from Begin, which
        // reads the loadout.
        second.Wearers.Clear();
        ItemsInUse.Begin(PlayerStoreProfile.CurrentLoadout);
        Assert.Equal((0, 1), (first.Wearers.Count, second.Wearers.Count));
    }

    /// <summary>Clothes are his, also while somebody else stands in for him and the shop is open.</summary>
    [Fact]
    public void WhatHeTakesOffAsSomebodyElseWorksNoMore()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(0.2f);
        var himself = PlayerManager.Instance.Player;
        var helmet = new Hat { ID = 9001, Type = ItemsTypes.Accessory, OccupiedSlots = [SkinSlot.Hat], ModelPrefab = new("Hat", static () => new("Hat")) };
        helmet.Defence.SetValue(DamageType.MeleeHit, 0.25f);
        Sew(stage, helmet);
        float before = himself.Defence.GetValue(DamageType.MeleeHit);
        StuffManager.Instance!.EquipItem(helmet, equipOnly: true);
        Assert.Equal(before + 0.25f, himself.Defence.GetValue(DamageType.MeleeHit));

        PlayerManager.Instance.SwitchPlayer(StandIns.Grandmother);
        // Here equipOnly false takes the helmet off. The 0.25 must leave the hero, who was wearing
        // it, and not the grandmother, who never had it.
        StuffManager.Instance.EquipItem(helmet, equipOnly: false);
        Assert.Empty(helmet.Wearers);
        PlayerManager.Instance.ResetPlayer();
        Assert.Equal(before, himself.Defence.GetValue(DamageType.MeleeHit));
    }
}
