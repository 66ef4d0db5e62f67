using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="Ready">False when the player has gone back to his wardrobe.</param>
public sealed record DressUpSendReadyForJudgmentPayload(bool Ready) : SocketPayload;
