using Vyx2.Rooms;

namespace Vyx2.Quests;

/// <summary>A scene has loaded after the player went to a certain kind of room, or to none of the map's.</summary>
public sealed class ChatroomLoadedEvent : FlowEventUnit
{
    public ChatroomTypes TargetChatroomName { get; set; } = ChatroomTypes.None;

    protected override string EventName => VYXEvents.ChatroomLoaded;

    public override void StartListening()
    {
        SceneLoadReports.Start();
        base.StartListening();
    }

    protected override bool ShouldTrigger(object? argument) => argument is ChatroomTypes type && type == TargetChatroomName;
}
