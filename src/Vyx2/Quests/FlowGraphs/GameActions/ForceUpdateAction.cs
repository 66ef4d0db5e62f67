namespace Vyx2.Quests;

/// <summary>Tells the player that he must update the game.</summary>
public sealed class ForceUpdateAction : ActionUnit
{
    protected override void Run() => EventBus.Instance.Publish(new AppEvent(AppEventType.GAME_NEEDS_UPDATE, ""));
}
