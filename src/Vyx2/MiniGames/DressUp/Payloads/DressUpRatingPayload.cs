using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="EstimatedRatingBonus">The fame that the player earns for rating all others.</param>
public sealed record DressUpRatingPayload(int EstimatedRatingBonus) : SocketPayload;
