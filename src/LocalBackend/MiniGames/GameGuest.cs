using LocalBackend.Account;
using Newtonsoft.Json.Linq;

namespace LocalBackend.MiniGames;

/// <summary>A resident who takes a free place when nobody else does.</summary>
/// <param name="Resident">Who he is and how he plays.</param>
/// <param name="Profile">What the others see of him.</param>
internal sealed record GameGuest(Resident Resident, JObject Profile);
