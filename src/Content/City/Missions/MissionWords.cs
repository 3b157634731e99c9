namespace RooftopRedline.Content;

/// <summary>What the windows say about a mission besides its own texts.</summary>
sealed class MissionWords
{
    public string Place = "";                           // where the arena lies
    public string Bring = "";                           // what one should have in hand
    public int Rounds;                                  // fewer are too few, for whoever wants to shoot
    public string Tip = "", Learn = "";                 // while one waits; how to read its moves, before the fight and after a defeat
    public string Lost = "", Won = "";                  // "Tidied away" after 1:42; a few words about the one who sleeps now
}
