using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>What the servers of all games say and hear.</summary>
public static class MiniGameEvent
{
    public const string GameState = "game:state";
    public const string RoomJoined = MultiplayerMessageType.RoomJoined;
    public const string OtherUserJoined = MultiplayerMessageType.OtherUserJoined;
    public const string OtherUserLeft = MultiplayerMessageType.OtherUserLeft;
    public const string InactiveWarning = "server:inactivewarn";
    public const string StillHere = "client:active";
}
