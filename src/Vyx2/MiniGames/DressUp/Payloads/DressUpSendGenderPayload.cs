using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="Gender">The gender in lower case.</param>
public sealed record DressUpSendGenderPayload(string Gender) : SocketPayload;
