/*
 * Puts together the tree of objects that makes up the player's camera: the camera itself, its
 * input, collision, effects and modes. Each mode stands on an object of its own beside its config.
 * CameraManager ties them together: it gets the camera, the hero as its target and the mode to
 * begin with.
 */
using Game.Character.Modes2;

namespace RooftopRedline.Content;

/// <summary>The player's eye in the open world, and every way in which it can follow. Their numbers are in assets/Config.</summary>
public static class GameCamera
{
    public static SceneObject Build(Transform hero, Vector3 start)
    {
        // Made ahead of the tree because CameraManager needs the very camera that hangs in it; the
        // same goes for onFoot.
        var camera = new Camera { Occlusion = 0.7f, IsMain = true, Horizon = 6000 };
        var onFoot = new ThirdPersonCameraModeBIG { AutoReset = false };          // he goes where one looks, so the view never turns by itself
        // SeesThroughFelled gets a function, not the hero, so it can ask for the target anew and
        // follow a change of CameraTarget.
        return new SceneObject(CameraInstance.RootName)
        {
            new SceneObject("Camera", position: start) { camera },
            new SceneObject("Input") { new InputManager(), new ThirdPersonInput() },
            new SceneObject("Collision")
            {
                new CollisionConfig(), new CameraCollision(),
                new SeesThroughFelled(static () => CameraManager.Instance.CameraTarget),
            },
            new SceneObject("Effects")
            {
                new EffectManager(),
                new SprintShake(),
                new Fall { Length = 0.8f, FadeIn = 0.05f, FadeOut = 0.3f, Mass = 1, Strength = 120, Damping = 14, Force = 3, ForceFrames = 4 },
                new FireKick { Length = 0.12f, KickTime = 0.03f },
            },
            new SceneObject("Modes")
            {
                new SceneObject("Manager") { new CameraManager { CorvaneCamera = camera, CameraTarget = hero, ActivateModeOnStart = onFoot } },
                new SceneObject("On foot") { new ThirdPersonConfigBIG(), onFoot },
                new SceneObject("On large feet") { new TallHeroConfig(), new TallHeroCameraMode { AutoReset = false } },
                new SceneObject("Vehicle") { new CarConfig(), new VehicleCameraMode() },
                new SceneObject("Flight") { new FlyConfig(), new FlyCameraMode() },
                new SceneObject("Dead") { new DeadConfig(), new DeadCameraMode() },
            },
        };
    }
}
