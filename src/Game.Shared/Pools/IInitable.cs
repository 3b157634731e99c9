namespace Game.GlobalComponent;

/// <summary>A component on the root of a pooled object that begins and ends a life with it.</summary>
public interface IInitable
{
    /// <summary>The object has been taken, stands in its place and is active.</summary>
    void Init();

    /// <summary>The object goes back and is inactive.</summary>
    void DeInit();
}
