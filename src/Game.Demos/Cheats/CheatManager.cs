namespace Game.Character.Cheats;

/// <summary>What a developer's panel can do for the hero.</summary>
public sealed class CheatManager : Component
{
    public required SceneObject cheatPanel;
    public int expForAdd = 1_000_000, healthForAdd = 1_000_000, moneyForAdd = 1_000_000, GemsForAdd = 10_000;

    const float Above = 1000;               // metres over the mark, from where the ground is looked for

    Player player = null!;
    MiniMap? miniMap;

    protected override void Created() => cheatPanel.IsOn = true;

    protected override void Started() => (player, miniMap) = (PlayerInteractionsManager.Instance.Player, MiniMap.Instance);

    public void AddExperience() => LevelManager.Instance!.AddExperience(expForAdd, useVIPmult: false);
    public void AddHealth() => player.Health.Setup(healthForAdd, healthForAdd);
    public void ResetStamina() => player.stats.stamina.Setup();
    public void AddMoney() => PlayerInfoManager.Money += moneyForAdd;
    public void AddGems() => PlayerInfoManager.Gems += GemsForAdd;

    /// <summary>Enough money for any weapon.</summary>
    public void GetWeapon() => AddMoney();

    /// <summary>The marked quest goes on to its next task, or ends and pays.</summary>
    public void CompleteTask()
    {
        if (GameEventManager.Instance.MarkedQwest is { } quest) quest.MoveToTask(quest.GetCurrentTask().NextTask);
        else if (GameManager.ShowDebugs) World.Log.Message("no marked qwest", Object);
    }

    /// <summary>To the player's own mark on the map, and there onto whatever is highest.</summary>
    public void Teleport()
    {
        if (miniMap == null) return;
        var above = miniMap.UserMark.Transform.Position + Vector3.UnitY * Above;
        if (World.Physics.Queries.Ray(above, -Vector3.UnitY, float.MaxValue, out var ground, withTriggers: false))
            PlayerInteractionsManager.Instance?.TeleportPlayerToPosition(ground.Point);
    }
}
