/*
 * Only builds requests; nothing is sent until the caller sends them. Taking currency needs two in
 * order: the reservation, then its consumption with the id that the first returned.
 */
using Zephra.Net;

namespace Vyx2.Hud;

/// <summary>Creates the requests that only a backend for development answers.</summary>
public sealed class VYX2_CheatsService : ServiceBase
{
    public VYX2_Cheat_WalletCreateDepositRequest VYX2_DepositToWallet(string profileId, string currency, int value) => new(profileId, currency, value);

    public VYX2_Cheat_WalletCreateReservationRequest VYX2_CreateReservation(string profileId, string currency, int value) => new(profileId, currency, value);

    public VYX2_Cheat_WalletConsumeReservationRequest VYX2_ConsumeReservation(string profileId, string reservationId) => new(profileId, reservationId);
}
