namespace RooftopRedline.Content;

/// <summary>Addresses and keys of services outside the game. Whoever publishes it writes his own.</summary>
static class Addresses
{
    public const string AdvertsKey = "5f3ac0912";
    public const string Privacy = "https://rooftop-redline.example/privacy";
    public const string Social = "https://rooftop-redline.example/roofs";
    public const string Microblog = "https://rooftop-redline.example/short";
    public const string Films = "https://rooftop-redline.example/films";
    public const string OtherGame = "https://rooftop-redline.example/other-game";
    public const string Store = "https://rooftop-redline.example/store";
}
