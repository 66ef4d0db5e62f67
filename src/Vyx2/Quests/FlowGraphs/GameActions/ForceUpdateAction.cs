namespace Vyx2.Quests;

/// <summary>Tells the player that he needs a newer game.</summary>
public sealed class ForceUpdateAction : ActionUnit
{
    protected override void Run() => EventBus.Instance.Publish(new AppEvent(AppEventType.GAME_NEEDS_UPDATE, ""));
}
