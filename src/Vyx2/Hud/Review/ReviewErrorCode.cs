/*
 * Results of the two store calls; AppReviewControllerAndroid goes on to launch only after NoError.
 */
namespace Vyx2.Hud;

public enum ReviewErrorCode
{
    NoError,
    NotAvailable,
    RequestFailed,
    LaunchFailed,
}
