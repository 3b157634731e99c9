namespace RooftopRedline.Engine;

/// <summary>What a world does with its static values without knowing their kind.</summary>
interface IPerWorldValue
{
    /// <summary>Lets go of an object that has been destroyed: it would keep its whole scene in memory.</summary>
    void ForgetTheDead();
}
