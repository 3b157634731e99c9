/*
 * Gives missions a concrete type that adds nothing to MissionConfigBase.
 */
namespace Game.Mission;

public sealed class SimpleMission : MissionConfigBase;
