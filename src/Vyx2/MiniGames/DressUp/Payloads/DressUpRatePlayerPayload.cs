using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="ProfileId">The player who is rated.</param>
/// <param name="Rating">The number of stars.</param>
public sealed record DressUpRatePlayerPayload(string ProfileId, int Rating) : SocketPayload;
