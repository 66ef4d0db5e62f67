using Zephra.UI;

namespace Zephra.Social;

/// <summary>Tells the player what was done after he reported a creation or a comment.</summary>
internal static class ContentFeedback
{
    private const string LoadableId = "206584c9-3a67-4135-9e0b-8c30971558ba";

    public static async Task Show(IViewManager viewManager, ReportFeedbackEvent e)
    {
        if (await viewManager.OpenLoadableAsync<ReportContentFeedbackView>(LoadableId, "Front", CancellationToken.None) is { } view)
            view.ViewModel = ViewModelFactory.Create<ReportContentFeedbackViewModel>().WithContext(e.Profile, e.ResponseData);
    }
}
