using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="Gender">In small letters.</param>
public sealed record DressUpSendGenderPayload(string Gender) : SocketPayload;
