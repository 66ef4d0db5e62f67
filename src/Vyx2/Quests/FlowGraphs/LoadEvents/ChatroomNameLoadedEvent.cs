namespace Vyx2.Quests;

/// <summary>Starts a flow when a certain scene has loaded. This event is raised by the daily goals.</summary>
public sealed class ChatroomNameLoadedEvent : FlowEventUnit
{
    private readonly ValueInput<string> targetChatroomName;

    public ChatroomNameLoadedEvent() => targetChatroomName = AddValueInput<string>("TargetChatroomName");

    public override string EventName => VYXEvents.ChatroomNameLoaded;

    public override bool ShouldTrigger(object? argument) => argument is string name && name == targetChatroomName.Value;
}
