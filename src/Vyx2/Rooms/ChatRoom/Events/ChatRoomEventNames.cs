/*
 * Holds the event name "OnInteraction" as a constant, so its spelling is shared.
 */
namespace Vyx2.Rooms;

public static class ChatRoomEventNames
{
    public const string OnInteraction = "OnInteraction";
}
