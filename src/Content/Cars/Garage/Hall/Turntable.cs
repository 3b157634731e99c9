namespace RooftopRedline.Content;

/// <summary>The plate below the car turns as the car does.</summary>
sealed class Turntable : Component
{
    protected override void Late()
    {
        if (TheManager.carObject.IsAlive) Transform.LocalAngles = new(0, TheManager.carObject.Transform.Angles.Y, 0);
    }
}
