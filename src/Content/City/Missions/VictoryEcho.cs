namespace RooftopRedline.Content;

/// <summary>What the town makes of it that a machine sleeps.</summary>
sealed class VictoryEcho
{
    public string Speaker = "", Says = "";              // the first time, when he has come up
    public float[] Sees = [];                           // from where to where one looks meanwhile, x, y, z each
    public float Rains;                                 // seconds for which weather comes out of the hatch
}
