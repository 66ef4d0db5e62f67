/*
 * Maps page names to delegates that open sanction popups and the steps of reporting a comment.
 * Sanctions only need a view model, which Show assigns to a freshly opened safety popup. The
 * report pages share ShowCommentReport, which opens the report, waits for its first step and then
 * applies the choice that the delegate passed in. The feedback page skips those steps and opens
 * the last view with a response in which everything succeeded. Author and NoPaths supply the
 * sample profile and a silent analytics service.
 */
using Engine;
using Zephra.Account;
using Zephra.Analytics;
using Zephra.Core;
using Zephra.Creations;
using Zephra.Social;
using Zephra.UI;

namespace Gallery.Pages;

/// <summary>The popups of sanctions, and the report of a comment.</summary>
internal static class SafetyPages
{
    /// <summary>
    /// Built anew on each read, with nothing opened until a delegate runs. The plain report passes
    /// an empty choice and so stays at the first step; the next two set a category or a reason to
    /// move it on.
    /// </summary>
    public static IEnumerable<KeyValuePair<string, Func<Task>>> All => new Dictionary<string, Func<Task>>
    {
        ["sanction-warning"] = () => Show(new FirstWarningPopupViewModel(Managers.LocalizationManager, EventBus.Instance)),
        ["sanction-mute"] = () => Show(new MuteForMinutesPopupViewModel(Managers.LocalizationManager, EventBus.Instance).WithContext(15)),
        ["sanction-helpline"] = () => Show(new HelplinePopupViewModel(Managers.LocalizationManager, EventBus.Instance)),
        ["sanction-lock"] = () => Show(new LockForMinutesPopupViewModel(Managers.LocalizationManager, EventBus.Instance).WithContext(4000)),
        ["sanction-soft-lock"] = () => Show(new SoftLockPopupViewModel(Managers.LocalizationManager, EventBus.Instance)),
        ["sanction-permanent-lock"] = () => Show(new DefaultLockedPopupViewModel(Managers.LocalizationManager, EventBus.Instance)),
        ["report-comment"] = () => ShowCommentReport(_ => { }),
        ["report-comment-reasons"] = () => ShowCommentReport(model => model.Category = ReportCategory.Inappropriate),
        ["report-comment-wishes"] = () => ShowCommentReport(model => model.Reason = ReportReason.Bullying),
        ["report-comment-feedback"] = ShowCommentFeedback,
    };

    /// <summary>
    /// Every read creates another controller, so pages share no report state, though they do share
    /// the event bus.
    /// </summary>
    private static ReportController Controller => new(EventBus.Instance, new ReportService());

    private static Profile Author()
    {
        var author = new Profile("2");
        author.SetName("Konstantin Sommerfugl");
        return author;
    }

    private static async Task Show(GenericPopupViewModel model) => (await new ViewManager().OpenSafetyPopupAsync("Front", persistent: false, default))!.ViewModel = model;

    private static async Task ShowCommentReport(Action<ReportCommentViewModel> choose)
    {
        var views = new ViewManager();
        // The manager that opens the report is also the registered one, so that views opened
        // through the injector land where the wait below looks for them.
        ServiceLocator.GetInstance<IInjector>().Register<IViewManager>(views);
        var model = new ReportCommentViewModel(Controller, new NoPaths()).WithContext(new UserComment { CommentOwnerProfile = Author() }, deletable: true);
        model.IsFriend = true;
        (await views.OpenTemplateAsync<ReportCommentView>("zep_report_comment", "Front", default))!.ViewModel = model;
        // The choice has to wait until the nested view exists and has its model. Opening the outer
        // template alone does not guarantee that.
        await App.Loop.Until(() => views.GetExistingViewByType<ReportCommentWhatsWrongView>()?.ViewModel is not null);
        choose(model);
    }

    private static async Task ShowCommentFeedback() =>
        (await new ViewManager().OpenLoadableAsync<ReportContentFeedbackView>("206584c9-3a67-4135-9e0b-8c30971558ba", "Front", default))!.ViewModel =
            new ReportContentFeedbackViewModel(Controller, new NoPaths()).WithContext(
                Author(), new ReportResponse { ReportCommentSuccess = true, BlockProfileSuccess = true, UnfriendProfileSuccess = true, DeletedAllCommentsSuccess = true });

    /// <summary>
    /// Stands in for analytics, which the models demand in their constructors; its empty methods
    /// record nothing.
    /// </summary>
    private sealed class NoPaths : IAnalyticsPathManager
    {
        public void StartPath(string path, string location, string clientSource) { }

        public void TraversePath(string path, string location, string clientSource) { }

        public void EndPath(string path) { }

        public void Reset() { }
    }
}
