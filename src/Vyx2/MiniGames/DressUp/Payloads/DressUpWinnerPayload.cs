/*
 * Brings the stars received in a round; the array may be null.
 */
using Zephra.Net;

namespace Vyx2.MiniGames;

public sealed record DressUpWinnerPayload(DressUpScore[]? PlayerScores) : SocketPayload;
