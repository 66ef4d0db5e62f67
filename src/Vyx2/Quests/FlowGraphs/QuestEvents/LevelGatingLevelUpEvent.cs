namespace Vyx2.Quests;

/// <summary>The player has reached a level that opens something.</summary>
public sealed class LevelGatingLevelUpEvent : FlowEventUnit
{
    public override string EventName => VYXEvents.LevelGatingLeveledUp;
}
