using Vyx2.Rooms;

namespace Vyx2.Quests;

/// <summary>A scene has loaded after the player went to a certain kind of room, or to none of the map's.</summary>
public sealed class ChatroomLoadedEvent : FlowEventUnit
{
    private readonly ValueInput<ChatroomTypes> targetChatroomName;

    public ChatroomLoadedEvent() => targetChatroomName = AddValueInput("TargetChatroomName", ChatroomTypes.None);

    public override string EventName => VYXEvents.ChatroomLoaded;

    public override bool ShouldTrigger(object? argument) => argument is ChatroomTypes type && type == targetChatroomName.Value;
}
