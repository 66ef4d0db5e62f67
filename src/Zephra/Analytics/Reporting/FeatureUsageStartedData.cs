namespace Zephra.Analytics;

/// <summary>A feature that the player has begun to use. All names are lower case and must not exceed the lengths below.</summary>
public sealed class FeatureUsageStartedData
{
    public const int FEATURE_NAME_MAX_LENGTH = 20;
    public const int FEATURE_SUB_1_MAX_LENGTH = 40;
    public const int FEATURE_SUB_2_MAX_LENGTH = 40;
    public const int FEATURE_TYPE_MAX_LENGTH = 30;

    public FeatureUsageStartedData(
        string? featureName,
        string? featureSub1,
        string? featureSub2,
        string? featureType,
        bool willChangeScene,
        string? profileId = null,
        string? profileInteractionLevel = null)
    {
        FeatureName = Normalise(featureName);
        FeatureSub1 = Normalise(featureSub1);
        FeatureSub2 = Normalise(featureSub2);
        FeatureType = Normalise(featureType);
        WillChangeScene = willChangeScene;
        if (profileId is not null)
            ProfileInteraction = new ProfileInteractionData(profileId, profileInteractionLevel);

        Check("featureName", FeatureName, FEATURE_NAME_MAX_LENGTH);
        Check("featureSub", FeatureSub1, FEATURE_SUB_1_MAX_LENGTH);
        Check("featureSub2", FeatureSub2, FEATURE_SUB_2_MAX_LENGTH);
        Check("featureType", FeatureType, FEATURE_TYPE_MAX_LENGTH);
    }

    public string? FeatureName { get; }

    public string? FeatureSub1 { get; }

    public string? FeatureSub2 { get; }

    public string? FeatureType { get; }

    /// <summary>Whether opening the feature changes the scene. Other changes of scene end the use of a feature.</summary>
    public bool WillChangeScene { get; }

    public ProfileInteractionData? ProfileInteraction { get; }

    /// <summary>Whether no text is too long. One that is too long has also been reported as an error.</summary>
    public bool IsValid { get; private set; } = true;

    /// <summary>Makes the event that reports how long the feature was used until now.</summary>
    /// <param name="started">The value of <see cref="Clock.RealTime"/> when the use began.</param>
    public FeatureUsageEvent Finish(double started) => new(FeatureName, (long)(App.Clock.RealTime - started))
    {
        FeatureSub1 = NullIfEmpty(FeatureSub1),
        FeatureSub2 = NullIfEmpty(FeatureSub2),
        FeatureType = NullIfEmpty(FeatureType),
    };

    public override string ToString() =>
        $"FeatureUsageStartedData: Feature: {FeatureName} | Sub1: {FeatureSub1} | Sub2: {FeatureSub2} | type: {FeatureType} | changeOnLoad: {WillChangeScene}";

    private static string? Normalise(string? text) => text?.ToLowerInvariant() is { } lower and not "null" ? lower : null;

    private static string? NullIfEmpty(string? text) => string.IsNullOrEmpty(text) ? null : text;

    private void Check(string what, string? text, int maxLength)
    {
        if (text is null || text.Length <= maxLength)
            return;

        IsValid = false;
        Report.Error($"{what} maxLength is {maxLength}. {FeatureName}, {text}");
    }
}
