using Zephra.Analytics;

namespace Vyx2.Core;

/// <summary>
/// A large screen, or several, that opens as one. It is open until it raises <see cref="Closed"/>, also when opening it has failed.
/// It reports nothing to analytics unless it says so.
/// </summary>
public interface IFeature
{
    event Action<IFeature> Closed;

    /// <summary>While this is false, the <see cref="FeatureManager"/> ignores requests to open the feature.</summary>
    bool CanOpen => true;

    bool HasAnalyticsPayload => false;

    /// <summary>Names the feature to analytics. Only asked for where there is one, as are the members below.</summary>
    AnalyticsPayload AnalyticsPayload => throw new NotSupportedException();

    bool HasAnalyticsPath => false;

    /// <summary>Whether the path ends when the feature closes.</summary>
    bool ShouldClosePath => true;

    string AnalyticsPathName => throw new NotSupportedException();

    void Open();

    void Close();
}

public interface IFeature<in T> : IFeature
{
    void Open(T parameter);
}

public interface IFeature<in T1, in T2> : IFeature<T1>
{
    void Open(T1 parameter1, T2 parameter2);
}
