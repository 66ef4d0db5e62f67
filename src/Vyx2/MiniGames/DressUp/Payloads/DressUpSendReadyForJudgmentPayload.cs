using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="Ready">Whether the player has finished dressing. False if he wants to change his outfit again.</param>
public sealed record DressUpSendReadyForJudgmentPayload(bool Ready) : SocketPayload;
