namespace Vyx2.Rooms;

/// <summary>What the player has picked up in rooms.</summary>
public sealed class ChatRoomPickups : DataModelBase
{
    public List<string> Pickups { get; private set; } = [];

    public void Reset() => Pickups = [];
}
