namespace Vyx2.Quests;

/// <summary>Starts a flow when the player enters a room of a certain kind.</summary>
public sealed class ChatRoomEnteredEvent : FlowEventUnit
{
    private readonly ValueInput<ChatRoomKind> targetKind;

    public ChatRoomEnteredEvent() => targetKind = AddValueInput("TargetKind", ChatRoomKind.Asset | ChatRoomKind.Ugc);

    public override string EventName => VYXEvents.ChatroomEntered;

    public override bool ShouldTrigger(object? argument) => argument is ChatRoomKind kind && targetKind.Value.HasFlag(kind);
}
