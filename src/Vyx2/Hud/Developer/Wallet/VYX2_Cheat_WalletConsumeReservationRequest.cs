/*
 * Completes a reservation, which takes the reserved amount for good; the result is true without
 * reading the response.
 */
using Zephra.Net;

namespace Vyx2.Hud;

public sealed class VYX2_Cheat_WalletConsumeReservationRequest(string profileId, string reservationId) : WalletCheatRequest<bool>(
    "PUT", profileId, ["reservations", reservationId], new() { ["state"] = "Completed" })
{
    protected override bool GetSuccessValue(HttpResponseData response) => true;
}
