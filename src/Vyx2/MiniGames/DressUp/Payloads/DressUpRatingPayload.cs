using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="EstimatedRatingBonus">The fame for having rated all others.</param>
public sealed record DressUpRatingPayload(int EstimatedRatingBonus) : SocketPayload;
