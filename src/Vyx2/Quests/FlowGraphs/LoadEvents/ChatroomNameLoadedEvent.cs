namespace Vyx2.Quests;

/// <summary>The daily quests have seen a certain scene load.</summary>
public sealed class ChatroomNameLoadedEvent : FlowEventUnit
{
    private readonly ValueInput<string> targetChatroomName;

    public ChatroomNameLoadedEvent() => targetChatroomName = AddValueInput<string>("TargetChatroomName");

    public override string EventName => VYXEvents.ChatroomNameLoaded;

    public override bool ShouldTrigger(object? argument) => argument is string name && name == targetChatroomName.Value;
}
