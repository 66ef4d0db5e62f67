using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>A player in a game.</summary>
public record UserEventPayload : MultiplayerUserInfo;
