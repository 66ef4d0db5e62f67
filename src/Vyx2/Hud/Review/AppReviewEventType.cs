/*
 * Tells AppReviewEventHandler what to do; only SHOW_APP_REVIEW leads to a request.
 */
namespace Vyx2.Hud;

public enum AppReviewEventType
{
    SHOW_APP_REVIEW = 0,
}
