namespace Vyx2.Quests;

/// <summary>The daily quests have seen a certain scene load.</summary>
public sealed class ChatroomNameLoadedEvent : FlowEventUnit
{
    public string? TargetChatroomName { get; set; }

    protected override string EventName => VYXEvents.ChatroomNameLoaded;

    protected override bool ShouldTrigger(object? argument) => argument is string name && name == TargetChatroomName;
}
