using Zephra.Analytics;

namespace Vyx2.Core;

/// <summary>
/// A large screen, or several that are opened together. It counts as open until it raises <see cref="Closed"/>, which it must also do if opening
/// fails. By default it is not reported to analytics.
/// </summary>
public interface IFeature
{
    event Action<IFeature> Closed;

    /// <summary>Whether the feature can be opened now. If not, the <see cref="FeatureManager"/> ignores requests to open it.</summary>
    bool CanOpen => true;

    bool HasAnalyticsPayload => false;

    /// <summary>Describes the feature for analytics. Like the members below, it is only read if <see cref="HasAnalyticsPayload"/> is true.</summary>
    AnalyticsPayload AnalyticsPayload => throw new NotSupportedException();

    bool HasAnalyticsPath => false;

    /// <summary>Whether the analytics path ends when the feature closes.</summary>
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
