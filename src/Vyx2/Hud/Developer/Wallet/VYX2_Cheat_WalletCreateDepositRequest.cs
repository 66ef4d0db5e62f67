/*
 * Adds an amount to the player's wallet with one request; the result is true without reading the
 * response's content.
 */
using Zephra.Net;

namespace Vyx2.Hud;

public sealed class VYX2_Cheat_WalletCreateDepositRequest(string profileId, string currency, int value) : WalletCheatRequest<bool>(
    "POST", profileId, ["deposits"], new() { ["amounts"] = Amounts(currency, value), ["description"] = "Created from client's cheat service", ["kind"] = "Purchase" })
{
    protected override bool GetSuccessValue(HttpResponseData response) => true;
}
