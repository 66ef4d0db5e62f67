using Zephra.UI;

namespace Zephra.Analytics;

/// <summary>Sends events and measures how long features are used.</summary>
public sealed class AnalyticsController : BaseController
{
    private readonly Dictionary<string, (double Started, FeatureUsageStartedData Data)> featureToEventMap = [];
    private readonly Action<QuillfenBaseEvent> sendEventOnFinishTrackingAction;

    public AnalyticsController()
        : this(finished => EventBus.Instance.Publish(new AnalyticsEvent(AnalyticsEventType.SEND, AnalyticsPayload.ConfigureQuillfenEvent(finished)))) =>
        Managers.SceneManager.SceneLoaded += OnSceneLoaded;

    public AnalyticsController(Action<QuillfenBaseEvent> sendEventOnFinishTrackingAction) =>
        this.sendEventOnFinishTrackingAction = sendEventOnFinishTrackingAction;

    public int CountFeatureEventsCurrentlyTracked => featureToEventMap.Count;

    /// <summary>Sends an event. While the program is closing, the event is dropped.</summary>
    public void SendEvent(QuillfenBaseEvent eventToSend)
    {
        try
        {
            if (QuillfenTracker.IsValid)
                QuillfenTracker.Instance?.Send(eventToSend);
        }
        catch (Exception e)
        {
            Report.Exception(e, "An event could not be sent to analytics");
            throw;
        }
    }

    public void StartEventTracking(FeatureUsageStartedData data)
    {
        try
        {
            if (!featureToEventMap.TryAdd(data.FeatureName!, (App.Clock.RealTime, data)))
                Report.Error($"[AnalyticsController] - Could not start tracking. {data.FeatureName} is already being tracked.");
        }
        catch (Exception e)
        {
            Report.Exception(e, "The use of a feature could not be followed");
            throw;
        }
    }

    public bool IsTracking(string featureName) => featureToEventMap.ContainsKey(featureName);

    public AnalyticsTrackingResult FinishEventTracking(FeatureUsageEndedData data)
    {
        try
        {
            if (!featureToEventMap.TryGetValue(data.FeatureName!, out var use))
            {
                Report.Error($"[AnalyticsController] - Could not finish tracking. {data.FeatureName} was never started tracking.");
                return new AnalyticsTrackingResult(-1, Success: false);
            }

            var finished = use.Data.Finish(use.Started);
            sendEventOnFinishTrackingAction(finished);
            featureToEventMap.Remove(data.FeatureName!);
            return new AnalyticsTrackingResult(finished.TimeSpent, Success: true);
        }
        catch (Exception e)
        {
            Report.Exception(e, "The end of a feature's use could not be noted");
            throw;
        }
    }

    private void OnSceneLoaded(SceneContextData scene)
    {
        foreach (var (name, use) in featureToEventMap.ToArray())
        {
            if (!use.Data.WillChangeScene)
                FinishEventTracking(new FeatureUsageEndedData(name));
        }
    }
}
