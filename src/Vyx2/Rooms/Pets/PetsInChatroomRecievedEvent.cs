namespace Vyx2.Rooms;

/// <summary>The pets that were in the room before the player.</summary>
public sealed class PetsInChatroomRecievedEvent(ChatroomPet[] pets) : EventBase
{
    public ChatroomPet[] Pets { get; } = pets;
}
