namespace Vyx2.Quests;

/// <summary>The player has come into a room.</summary>
public sealed class ChatRoomEnteredEvent : FlowEventUnit
{
    private readonly ValueInput<ChatRoomKind> targetKind;

    public ChatRoomEnteredEvent() => targetKind = AddValueInput("TargetKind", ChatRoomKind.Asset | ChatRoomKind.Ugc);

    public override string EventName => VYXEvents.ChatroomEntered;

    public override bool ShouldTrigger(object? argument) => argument is ChatRoomKind kind && targetKind.Value.HasFlag(kind);
}
