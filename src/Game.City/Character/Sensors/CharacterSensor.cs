namespace Game.Character;

/// <summary>Feels what the hero could take or enter, and whom he passes.</summary>
public sealed class CharacterSensor : Component
{
    public float Reach = 1;                     // metres from here to what he picks up; he senses farther

    protected override void TriggerEntered(Collider other)
    {
        if (other.Object.FindAbove<TalkingObject>() is { IsGreetingAvaible: true } neighbour)
            neighbour.TalkPhraseOfType(TalkingObject.PhraseType.Greeting);
    }

    protected override void TriggerStayed(Collider other)
    {
        var riding = PlayerInteractionsManager.Instance;
        if (other.Object.Find<Metro>() is { } station)
        {
            if (riding.Player.defMoveState == Player.MoveState.Fly) return;
            riding.GetInMetroButton?.IsOn = true;
            if (!MetroManager.Instance.InMetro) MetroManager.Instance.CurrentMetro = station;
            return;
        }
        if (other.Object.FindAbove<DrivableVehicle>() is not { } vehicle) return;
        if (riding.Player.MoveToCar) riding.AddObstacle(vehicle);
        else riding.NewNearestVehicle(vehicle);
    }
}
