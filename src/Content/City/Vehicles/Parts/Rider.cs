using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>A skeleton without a body that shows how somebody sits in a vehicle: drivers take its pose, bone by bone.</summary>
static class Rider
{
    /// <summary>In the first pose of a clip, with the floor under him at this place.</summary>
    public static SceneObject Sitting(string clip, Vector3 floor)
    {
        var clips = World.Current.Assets.Get<ClipSet>("People/clips_vehicles");
        var pose = new Pose(clips.Skeleton);
        pose.Take(clips[clip], 0);
        return new SceneObject("Rider", floor) { clips.Skeleton.BuildBones(pose: pose) };
    }
}
