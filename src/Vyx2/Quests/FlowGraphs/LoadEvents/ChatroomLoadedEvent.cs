using Vyx2.Rooms;

namespace Vyx2.Quests;

/// <summary>
/// Starts a flow when a scene has loaded and the player is in a certain kind of room. Rooms that are not on the world map have the kind None.
/// </summary>
public sealed class ChatroomLoadedEvent : FlowEventUnit
{
    private readonly ValueInput<ChatroomTypes> targetChatroomName;

    public ChatroomLoadedEvent() => targetChatroomName = AddValueInput("TargetChatroomName", ChatroomTypes.None);

    public override string EventName => VYXEvents.ChatroomLoaded;

    public override bool ShouldTrigger(object? argument) => argument is ChatroomTypes type && type == targetChatroomName.Value;
}
