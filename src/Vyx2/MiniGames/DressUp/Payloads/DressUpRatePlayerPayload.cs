using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="ProfileId">Who is rated.</param>
/// <param name="Rating">Stars.</param>
public sealed record DressUpRatePlayerPayload(string ProfileId, int Rating) : SocketPayload;
