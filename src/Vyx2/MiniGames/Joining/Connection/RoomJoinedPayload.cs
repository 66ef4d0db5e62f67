namespace Vyx2.MiniGames;

/// <summary>The server's answer to a player who wants to join. The inherited properties describe that player himself.</summary>
public sealed record RoomJoinedPayload : UserEventPayload
{
    public bool Success { get; init; }

    public int ErrorReason { get; init; }

    public string? RoomId { get; init; }

    public UserEventPayload[]? OtherUsers { get; init; }

    public override string ToString() => $"{{success: {Success}, roomId: {RoomId}, errorReason: {ErrorReason}, otherUsersCount: {OtherUsers?.Length}}}";
}
