namespace Vyx2.Hud;

/// <summary>Asks the store to show its review dialog. The game never learns whether the player has given a rating.</summary>
public sealed class AppReviewControllerAndroid(IReviewManager reviewManager)
{
    private object? playReviewInfo;

    public async Task ShowInAppReview()
    {
        if (await RequestInAppReview())
            await LaunchInAppReview();
    }

    /// <summary>Logs a failure. Only a missing store is not reported as an error.</summary>
    private static void ReportFailure(string step, ReviewErrorCode error)
    {
        var message = $"{step} In-App Review failed, {error}";
        if (error == ReviewErrorCode.NotAvailable)
            Log.Info(message);
        else if (error != ReviewErrorCode.NoError)
            Report.Error(message);
    }

    private async Task<bool> RequestInAppReview()
    {
        (var error, playReviewInfo) = await reviewManager.RequestReviewFlow();
        ReportFailure("Request", error);
        return error == ReviewErrorCode.NoError;
    }

    private async Task LaunchInAppReview()
    {
        var error = await reviewManager.LaunchReviewFlow(playReviewInfo);
        playReviewInfo = null;
        ReportFailure("launch", error);
    }
}
