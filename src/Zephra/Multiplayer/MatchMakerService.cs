using Zephra.Net;

namespace Zephra.Multiplayer;

/// <summary>The client of the service that finds rooms for players.</summary>
public sealed class MatchMakerService : ServiceBase;
