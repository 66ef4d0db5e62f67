namespace Zephra.Analytics;

/// <summary>Reports milestones, such as a registration, to the external marketing services that this device has.</summary>
public sealed class ExternalAdsManager(IMarketingAnalytics? analytics = null, IInstallAttribution? attribution = null)
{
    private static readonly StaticState<ExternalAdsManager> Current = new(() => new ExternalAdsManager());

    private bool analyticsSdkIsReady;
    private bool attributionSdkIsReady;

    public static ExternalAdsManager Instance => Current.Value;

    /// <summary>Whether the analytics service can be used. If the device has one that is not ready, reading this also reports an error.</summary>
    public bool AnalyticsSdkIsReady
    {
        get
        {
            if (!analyticsSdkIsReady && analytics is not null)
                Report.Error("A marketing event was attempted while the analytics SDK is not ready");
            return analyticsSdkIsReady;
        }
    }

    private static string ProfileId => DataModels.Find<IPlayer>()?.Id ?? "";

    public void Initialize()
    {
        if (analytics is not null)
            _ = InitializeAnalyticsSdk(analytics);
        if (attribution is null)
            return;

        attribution.Start();
        attributionSdkIsReady = true;
    }

    public void AnalyticsLogin()
    {
        if (AnalyticsSdkIsReady)
        {
            analytics!.SetUserId(ProfileId);
            analytics.LogLogin();
        }

        Attribute("af_login", identifies: true);
    }

    public void AnalyticsGuestUserRegistration() => ReportMilestone("guest_registration", identifies: true);

    public void AnalyticsStartRegistration() => ReportMilestone("start_registration", identifies: true);

    public void AnalyticsParentEmailSubmission() => ReportMilestone("parent_email_submission", identifies: false);

    public void AnalyticsSignup()
    {
        if (AnalyticsSdkIsReady)
            analytics!.LogSignUp();
        Attribute("af_complete_registration", identifies: false, ("af_registration_method", "user_registration"));
    }

    public void AnalyticsProgress(long fame)
    {
        if (AnalyticsSdkIsReady)
            analytics!.LogEvent("progression", "fame", fame);
    }

    private async Task InitializeAnalyticsSdk(IMarketingAnalytics sdk)
    {
        try
        {
            if (await sdk.CheckDependencies() is { } problem)
            {
                Report.Error("Could not resolve all dependencies of the analytics SDK: " + problem);
                return;
            }

            sdk.StartCollection();
            analyticsSdkIsReady = true;
        }
        catch (Exception e)
        {
            Report.Exception(e, "The analytics SDK did not start");
        }
    }

    private void ReportMilestone(string name, bool identifies)
    {
        if (AnalyticsSdkIsReady)
            analytics!.LogEvent(name);
        Attribute(name, identifies);
    }

    /// <param name="identifies">Whether the service also links all later events to the player's id.</param>
    private void Attribute(string name, bool identifies, params (string Name, string Value)[] parameters)
    {
        if (!attributionSdkIsReady)
            return;

        if (identifies)
            attribution!.SetCustomerUserId(ProfileId);
        attribution!.SendEvent(name, parameters.Append(("af_customer_user_id", ProfileId)).ToDictionary());
    }
}
