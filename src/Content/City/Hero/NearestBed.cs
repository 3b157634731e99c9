namespace RooftopRedline.Content;

/// <summary>Whoever falls far from the hospital is looked after at a station of the metro, so that he isn't sent across the city.</summary>
sealed class NearestBed : Component
{
    public Landmark[] Places = [];

    protected override void Started() => PlayerDieManager.Instance!.PlayerDiedEvent += MoveNear;

    void MoveNear(float time)
    {
        var fallen = PlayerManager.Instance.Player.Transform.Position;
        var place = Places.MinBy(place => Vector3.Distance(place.Foot, fallen))!;
        Transform.Place(place.Foot, Rotations.About(Vector3.UnitY, place.Facing));
    }
}
