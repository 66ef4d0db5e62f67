/*
 * Turns a published SHOW_APP_REVIEW event into a call of the review controller; an event of
 * another type is ignored.
 */
namespace Vyx2.Hud;

public class AppReviewEventHandler : IEventHandler<AppReviewEvent>
{
    public void Execute(AppReviewEvent e)
    {
        if (e.Type == AppReviewEventType.SHOW_APP_REVIEW)
            HandleInAppReview();
    }

    protected virtual void HandleInAppReview() => Controllers.Get<AppReviewController>().InitializeAppReview();
}
