namespace Vyx2.Quests;

/// <summary>Starts a flow when the player reaches a level that unlocks a feature.</summary>
public sealed class LevelGatingLevelUpEvent : FlowEventUnit
{
    public override string EventName => VYXEvents.LevelGatingLeveledUp;
}
