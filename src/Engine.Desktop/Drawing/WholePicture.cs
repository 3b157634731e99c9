using Raylib_cs;

namespace RooftopRedline.Engine.Desktop;

/// <summary>One triangle that covers all of a picture. "finish.vert" finds its corners by itself.</summary>
sealed class WholePicture
{
    readonly uint nothing = Rlgl.LoadVertexArray();

    public void Draw()
    {
        Rlgl.EnableVertexArray(nothing);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
    }
}
