using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>The names of the messages that all games exchange with their servers.</summary>
public static class MiniGameEvent
{
    public const string GameState = "game:state";
    public const string RoomJoined = MultiplayerMessageType.RoomJoined;
    public const string OtherUserJoined = MultiplayerMessageType.OtherUserJoined;
    public const string OtherUserLeft = MultiplayerMessageType.OtherUserLeft;
    public const string InactiveWarning = "server:inactivewarn";
    public const string StillHere = "client:active";
}
