/*
 * Starts a review request with the registered store manager and returns without waiting for it.
 */
namespace Vyx2.Hud;

public sealed class AppReviewController : BaseController
{
    public void InitializeAppReview() =>
        new AppReviewControllerAndroid(ServiceLocator.GetInstance<IReviewManager>()).ShowInAppReview().Detach("The player was not asked for a review");
}
