namespace Vyx2.Rooms;

/// <summary>What has become of a player's wish to enter a room. It counts as true if he has come in.</summary>
/// <param name="HasEntered">Whether he is in the room. If not, he may also have been there already, or have gone elsewhere meanwhile.</param>
/// <param name="Refusal">The answer that gave him no place. Only of a room for members has he been told.</param>
/// <param name="IsUnanswered">Whether he is outside although nobody has refused him, so that the same room may let him in later.</param>
public sealed record RoomEntry(bool HasEntered = false, JoinChatRoomResponse? Refusal = null, bool IsUnanswered = false)
{
    public static implicit operator bool(RoomEntry entry) => entry.HasEntered;
}
