/*
 * Brings the player's pay for a round, which may be null.
 */
using Zephra.Net;

namespace Vyx2.MiniGames;

public sealed record DressUpRoundEndPayload(Reward? Reward) : SocketPayload;
