namespace Vyx2.Rooms;

/// <summary>Reports the pets that were already in the room when the player entered it.</summary>
public sealed class PetsInChatroomRecievedEvent(ChatroomPet[] pets) : EventBase
{
    public ChatroomPet[] Pets { get; } = pets;
}
