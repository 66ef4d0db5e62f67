using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zephra.Net;

namespace Vyx2.Hud;

/// <summary>Reserves an amount in the player's wallet. Gives the id of the reservation, or null if it was refused.</summary>
public sealed class VYX2_Cheat_WalletCreateReservationRequest(string profileId, string currency, int value) : WalletCheatRequest<string>(
    "POST", profileId, ["reservations"], new() { ["charges"] = Amounts(currency, value), ["duration"] = "00:01:00" })
{
    protected override string? GetSuccessValue(HttpResponseData response)
    {
        try
        {
            return JObject.Parse((response as HttpResponseDataText)?.Text ?? "")["id"]?.ToString();
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
