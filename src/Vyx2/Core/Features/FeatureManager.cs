/*
 * Creates features by type or by class, opens them, and lists the open ones. The OpenFeature
 * overloads all end in Open, which lets the feature open itself, then lists it and subscribes to
 * its Closed event. To close, the manager only calls Close; the feature's Closed event then leads
 * to OnClosed, which takes it off the list. Both ways publish a FeatureEvent and report to
 * analytics. The constructor fills the registrations from attributes, and RegisterFeatureType can
 * add or replace them later.
 */
using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using Vyx2.Analytics;
using Zephra.Analytics;

namespace Vyx2.Core;

/// <summary>Opens features, and keeps track of the open ones.</summary>
public sealed class FeatureManager
{
    private static readonly StaticState<FeatureManager> Current = new(() => new FeatureManager());

    private readonly Dictionary<FeatureType, Registration> registrations = [];
    /// <summary>
    /// Kept in the order of first opening, on which TryGetFirstInstanceOf and CloseAll depend.
    /// Opening a listed feature again does not move it.
    /// </summary>
    private readonly List<IFeature> openFeatures = [];

    private FeatureManager()
    {
        foreach (var type in typeof(FeatureManager).Assembly.GetTypes())
        {
            // Add throws on a duplicate key, so two classes with the same feature type in their
            // attributes make construction fail.
            if (type.GetCustomAttribute<RegisteredFeatureAttribute>() is { } feature)
                registrations.Add(feature.Type, new Registration(type, feature.IsSingleton, feature.IsReusable));
        }
    }

    public static FeatureManager Instance => Current.Value;

    /// <summary>Registers a class that has no <see cref="RegisteredFeatureAttribute"/>. It replaces the class that had the feature type.</summary>
    public void RegisterFeatureType<T>(FeatureType type, bool isSingleton, bool isReusable)
        where T : IFeature, new() => registrations[type] = new Registration(typeof(T), isSingleton, isReusable);

    public void OpenFeature(FeatureType type) => OpenFeature(CreateFeature(type));

    public void OpenFeature<T>(FeatureType type, T parameter) => OpenFeature(CreateFeature(type), parameter);

    public void OpenFeature<T1, T2>(FeatureType type, T1 parameter1, T2 parameter2) => OpenFeature(CreateFeature(type), parameter1, parameter2);

    public void OpenFeature<T>()
        where T : IFeature, new() => OpenFeature(CreateFeature(typeof(T)));

    public void OpenFeature<T, TParameter>(TParameter parameter)
        where T : IFeature, new() => OpenFeature(CreateFeature(typeof(T)), parameter);

    public void OpenFeature<T, TParameter1, TParameter2>(TParameter1 parameter1, TParameter2 parameter2)
        where T : IFeature, new() => OpenFeature(CreateFeature(typeof(T)), parameter1, parameter2);

    public void OpenFeature(IFeature feature) => Open(feature, feature.Open);

    public void OpenFeature<T>(IFeature feature, T parameter)
    {
        // The parameter of IFeature<T> is contravariant, so a feature that takes a base class also
        // accepts a T derived from it.
        if (feature is not IFeature<T> fitting)
            throw new ArgumentException($"Cannot open feature of type {feature.GetType()} with parameter of type {typeof(T)}");
        Open(feature, () => fitting.Open(parameter));
    }

    public void OpenFeature<T1, T2>(IFeature feature, T1 parameter1, T2 parameter2)
    {
        if (feature is not IFeature<T1, T2> fitting)
            throw new ArgumentException($"Cannot open feature of type {feature.GetType()} with parameters of types {typeof(T1)} and {typeof(T2)}");
        Open(feature, () => fitting.Open(parameter1, parameter2));
    }

    /// <summary>Asks a feature to close. It counts as closed when it raises <see cref="IFeature.Closed"/>.</summary>
    public void CloseFeature(IFeature feature) => feature.Close();

    /// <summary>Closes all features of exactly the registered class, but not those of derived classes.</summary>
    public void CloseAllFeaturesOfType(FeatureType featureType)
    {
        // A type that is not registered is ignored here, whereas CreateFeature throws for it.
        if (registrations.TryGetValue(featureType, out var registration))
            CloseAll(feature => feature.GetType() == registration.Class);
    }

    public void CloseAllFeaturesOfType<T>() => CloseAll(feature => feature is T);

    /// <summary>Finds the open feature of a class that was opened first.</summary>
    public bool TryGetFirstInstanceOf<T>([NotNullWhen(true)] out T? found)
    {
        found = openFeatures.OfType<T>().FirstOrDefault();
        return found is not null;
    }

    public List<T> GetAll<T>() => [.. openFeatures.OfType<T>()];

    private static void StartUsage(IFeature feature)
    {
        if (feature.HasAnalyticsPayload)
        {
            var payload = feature.AnalyticsPayload;
            EventBus.Instance.Publish(new AnalyticsEvent(AnalyticsEventType.START_TRACKING_FEATURE_USAGE, payload));
            if (feature.HasAnalyticsPath)
                Traverse(feature.AnalyticsPathName, payload.FeatureUsageStarted!.FeatureName!);
        }

        VYX2Analytics.FeatureOpened(feature);
    }

    private static void FinishUsage(IFeature feature)
    {
        if (feature.HasAnalyticsPayload)
        {
            // The payload is read again after the feature has closed, so it must still supply the
            // feature name then.
            var payload = AnalyticsPayload.ConfigureFinishTrackingFeatureUsageEvent(feature.AnalyticsPayload.FeatureUsageStarted!.FeatureName);
            EventBus.Instance.Publish(new AnalyticsEvent(AnalyticsEventType.FINISH_TRACKING_AND_SEND_FEATURE_USAGE, payload));
            // The exit step is recorded before the path ends. If ShouldClosePath is false, the
            // path stays open and gets no exit step.
            if (feature is { HasAnalyticsPath: true, ShouldClosePath: true })
            {
                Traverse(feature.AnalyticsPathName, QuillfenPathConstants.STEP_EXIT);
                Managers.AnalyticsPathManager.EndPath(feature.AnalyticsPathName);
            }
        }

        VYX2Analytics.FeatureClosed(feature);
    }

    private static void Traverse(string path, string location) =>
        Managers.AnalyticsPathManager.TraversePath(path, location, QuillfenPathConstants.CLIENT_SOURCE_GAME);

    private IFeature CreateFeature(FeatureType type) => registrations.TryGetValue(type, out var registration)
        ? CreateFeature(registration.Class)
        : throw new InvalidOperationException($"Cannot create feature of type {type} because it's not registered");

    private IFeature CreateFeature(Type featureClass)
    {
        // The search is by class, so a class without registration gives null and is simply created
        // anew, without reusing or closing open ones.
        var registration = registrations.Values.FirstOrDefault(known => known.Class == featureClass);
        // Reuse takes precedence over the singleton rule: with both flags set, the open feature is
        // returned and not closed. An open instance of a derived class also counts.
        if (registration?.IsReusable == true && openFeatures.Find(featureClass.IsInstanceOfType) is { } open)
            return open;
        if (registration is { IsSingleton: true, IsReusable: false })
            CloseAll(featureClass.IsInstanceOfType);
        return (IFeature)Activator.CreateInstance(featureClass)!;
    }

    private void Open(IFeature feature, Action open)
    {
        if (!feature.CanOpen)
            return;

        // A feature can close while it is being opened, for example after an error. Then it is not registered, and no event is raised.
        var hasClosed = false;
        void NoteClosed(IFeature closed) => hasClosed = true;
        feature.Closed += NoteClosed;
        try
        {
            open();
        }
        finally
        {
            // This also runs if opening throws; the exception then reaches the caller and the
            // feature is not listed by this call.
            feature.Closed -= NoteClosed;
        }

        if (hasClosed)
            return;

        // A reused feature is already listed and subscribed. Subscribing again would run OnClosed
        // twice for one closing, so only the usage report below is repeated.
        if (!openFeatures.Contains(feature))
        {
            openFeatures.Add(feature);
            feature.Closed += OnClosed;
            EventBus.Instance.Publish(new FeatureEvent(FeatureEventType.Opened, feature));
        }

        StartUsage(feature);
    }

    private void OnClosed(IFeature feature)
    {
        // Unsubscribing lets the same object be opened again later. The list is updated before the
        // event, so receivers no longer find the feature among the open ones.
        feature.Closed -= OnClosed;
        openFeatures.Remove(feature);
        EventBus.Instance.Publish(new FeatureEvent(FeatureEventType.Closed, feature));
        FinishUsage(feature);
    }

    /// <summary>Closes all features that meet a condition, the newest first.</summary>
    private void CloseAll(Predicate<IFeature> isMeant)
    {
        // FindAll returns a new list, so OnClosed can remove features from openFeatures during the
        // loop. Features opened as A, B, C close as C, B, A.
        foreach (var feature in openFeatures.FindAll(isMeant).AsEnumerable().Reverse())
            feature.Close();
    }

    private sealed record Registration(Type Class, bool IsSingleton, bool IsReusable);
}
