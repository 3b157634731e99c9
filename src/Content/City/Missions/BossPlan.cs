using Game.Mission.Boss;
using Game.Mission.Boss.AI;

namespace RooftopRedline.Content;

/// <summary>What the file of the missions says about a boss.</summary>
sealed class BossPlan
{
    public sealed class Blow
    {
        public string weaponAnimationClip = "", weaponShotClip = "";
        public float Action, EndAction;                 // seconds: when it falls, and when the boss may move again
        public float reloadTime = 1;
        public string m_ShotPosition = "", m_ShotPrefab = "";
    }

    public string Name = "", Voice = "", Music = "";    // its model, how its sounds begin, and what plays while it is awake
    public string Eyes = "";                            // the material that shines
    public float Speed = 3, Turns = 60;                 // metres and degrees a second
    public float Keeps = 3;                             // metres from its middle to the one whom it chases: it treads on nobody
    public bool IsLong;                                 // and so needs more room to turn
    public float[][] Body = [];                         // boxes: width, height, length, and where their middle is
    public bool HasCloth;                               // above his head, which falls when it does
    public float AimHeight = 2;                         // metres
    public HitEntityConfig HitEntityConfig = new();
    public EnemyStats EnemyStats = new();
    public Blow[] weapons = [];

    public readonly Dictionary<string, Template> Shots = [];
    public AIGraph Mind = new();
}
