using LocalBackend.Account;
using Newtonsoft.Json.Linq;

namespace LocalBackend.MiniGames;

/// <summary>A resident who can take a free place in a game.</summary>
/// <param name="Resident">The resident, with the skill for games.</param>
/// <param name="Profile">The profile that other players see.</param>
internal sealed record GameGuest(Resident Resident, JObject Profile);
