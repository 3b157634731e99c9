namespace RooftopRedline.Content;

/// <summary>A siren yelps for each further star, a few notes forgive him, and the great bell tolls for his death.</summary>
sealed class LawSounds : Component
{
    const double Yelp = 6;                  // seconds into the siren
    const float Afar = 0.35f, Gently = 0.6f;

    readonly SoundSource siren = new() { Path = "Sounds/siren_loop", IsFlat = true, Volume = Afar };
    int stars;

    protected override void Created() => Object.Add(siren);

    protected override void Started()
        => PlayerDieManager.Instance?.PlayerDiedEvent += _ => World.Audio.Play(SoundKit.Any("great_bell"));

    protected override void Frame()
    {
        int now = (int)(-FactionsManager.Instance.GetPlayerRelationsValue(Faction.Police) / PlayerRelations.OneStarWeight);
        if (now > stars)
        {
            siren.Position = Yelp;
            siren.Play();
        }
        else if (now <= 0 && stars > 0 && !PlayerManager.Instance.Player.Dead) World.Audio.Play(SoundKit.Any("drift_saved"), Gently);
        stars = now;
    }
}
