/*
 * Walks the hero to EndPosition while the player's controls are off. The routine started by
 * StartScene waits until he is on foot, switches Player off and its agent on, and renews the goal
 * every Period until he is within DistanceToPoint. Meanwhile Step turns the way to the agent's
 * next corner into smoothed movement for the animation. EndScene gives the controls back, whether
 * he has arrived or was cut short.
 */
namespace Game.GlobalComponent;

/// <summary>The hero walks to a place by himself.</summary>
public sealed class CutscenePlayerMoveToPoint : Cutscene
{
    const float Period = 0.25f;                     // seconds
    const float EyeHeight = 1;                      // metres above the goal

    public float MoveSpeed = 1;
    public Transform? StartPosition;
    public required Transform EndPosition;
    public float DistanceToPoint = 0.5f;            // metres

    Player player = null!;
    RooftopRedline.Engine.Navigation.Agent? agent;
    InputFilter velocityFilter = null!;

    public override void StartScene()
    {
        base.StartScene();
        velocityFilter = new(10, 1);
        player = PlayerInteractionsManager.Instance.Player;
        StartRoutine(Walk());
    }

    IEnumerator<Wait> Walk()
    {
        while (PlayerInteractionsManager.Instance.inVehicle || PlayerManager.Instance.IsGettingInOrOut) yield return Wait.Seconds(Period);
        player.IsOn = false;                        // he doesn't follow the controls
        agent = player.agent;
        agent?.IsOn = true;
        while (IsPlaying && Vector3.Distance(EndPosition.Position, player.Transform.Position) > DistanceToPoint)
        {
            if (agent is { IsOn: true }) agent.GoTo(EndPosition.Position);
            yield return Wait.Seconds(Period);
        }
        EndScene(isCheck: true);
    }

    protected override void Step()
    {
        // While Player is still on, the routine is waiting for him to be out of the vehicle, and
        // he mustn't be moved yet.
        if (!IsPlaying || player.IsOn) return;
        // Without an agent or a next corner he heads straight for the goal.
        var next = agent?.NextCorner ?? EndPosition.Position;
        var way = (next - player.Transform.Position).Normalized;
        // Height is left out, so a slope doesn't lift the movement; X and Z become the filter's
        // two axes.
        velocityFilter.AddSample(new(way.X, way.Z));
        var smooth = velocityFilter.GetValue();
        PlayerManager.Instance.AnimationController.Move(new()
        {
            camMove = new Vector3(smooth.X, 0, smooth.Y).Normalized * MoveSpeed,
            lookPos = EndPosition.Position + Vector3.UnitY * EyeHeight,
            AttackState = new(),
        });
    }

    public override void EndScene(bool isCheck)
    {
        agent?.IsOn = false;
        // Given back before the base call, since that may begin a frame that takes the controls
        // again.
        player.IsOn = true;
        base.EndScene(isCheck);
        // A routine still waiting would otherwise go on, switch Player off again and report a
        // second end.
        StopRoutines();
    }
}
