using Vyx2.Creations;
using Vyx2.Rooms;
using Zephra.Analytics;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Analytics;

/// <summary>Measures how long features are used. As long as an instance exists, a change of scene ends the use of all features.</summary>
public sealed class QuillfenFeatureUsageHandler : IDisposable
{
    public const string FullscreenTypeString = QuillfenFeatureTypeConstants.FULLSCREEN;
    public const string PopupTypeString = QuillfenFeatureTypeConstants.POP_UP;

    private static readonly StaticState<List<FeatureUsageData>> InUse = new(() => []);

    public QuillfenFeatureUsageHandler() => Managers.SceneManager.SceneLoaded += OnSceneLoaded;

    /// <param name="willChangeScene">Whether opening the feature changes the scene. That change does not end its use.</param>
    /// <param name="profileInteraction">The other player whom the use is about.</param>
    public static void FeatureUsageStarted(
        string featureName,
        string featureSub1,
        string? featureSub2,
        string featureType,
        bool willChangeScene = false,
        Profile? profileInteraction = null,
        string? profileInteractionLevel = null)
    {
        var feature = new FeatureUsageStartedData(
            featureName, featureSub1, featureSub2 is "" ? null : featureSub2, featureType, willChangeScene, profileInteraction?.Id, profileInteractionLevel);
        if (feature.IsValid && !InUse.Value.Exists(use => use.IsSame(feature)))
            InUse.Value.Add(new FeatureUsageData(feature, profileInteraction));
    }

    /// <summary>Ends the use of a feature and reports how long it was used.</summary>
    public static void FeatureUsageFinished(string featureName)
    {
        var use = InUse.Value.Find(use => featureName.Equals(use.Feature.FeatureName, StringComparison.OrdinalIgnoreCase));
        if (use is null)
            Log.Warning($"Trying to send QuillfenFeatureUsage name {featureName} that does not exist anymore!");
        else
            Finish(use);
    }

    public void Dispose() => Managers.SceneManager.SceneLoaded -= OnSceneLoaded;

    private static void Finish(FeatureUsageData use)
    {
        InUse.Value.Remove(use);
        if (use.Other is { } other)
            QuillfenVYX2Setup.SetUserInteractionContext(other, use.Feature.ProfileInteraction?.ProfileLevel);
        if (QuillfenTracker.IsValid)
            QuillfenTracker.Instance?.Send(use.Feature.Finish(use.StartDateTime));
    }

    private static void OnSceneLoaded(SceneContextData scene)
    {
        if (LastChatRoomRequest.Value is not { ResourceName: { } room } request)
            return;

        foreach (var use in InUse.Value.ToArray())
        {
            if (use.WillChangeScene)
                use.WillChangeScene = false;
            else
                Finish(use);
        }

        if (request.Scene == "MyHome")
            FeatureUsageStarted("myhome", CurrentMyHomeProfile.Value?.Id ?? "", featureSub2: null, FullscreenTypeString);
        if (scene.SceneName == "ChatRoom")
            FeatureUsageStarted("chatroom", room, featureSub2: null, FullscreenTypeString);
    }

    /// <summary>A feature that the player is using.</summary>
    private sealed class FeatureUsageData(FeatureUsageStartedData feature, Profile? other)
    {
        public FeatureUsageStartedData Feature { get; } = feature;

        /// <summary>The other player whom the use is about; null if there is none.</summary>
        public Profile? Other { get; } = other;

        /// <summary>The value of <see cref="Clock.RealTime"/> when the use began.</summary>
        public double StartDateTime { get; } = App.Clock.RealTime;

        /// <summary>Whether the next change of scene belongs to opening the feature and so does not end its use.</summary>
        public bool WillChangeScene { get; set; } = feature.WillChangeScene;

        public bool IsSame(FeatureUsageStartedData other) =>
            (Feature.FeatureName, Feature.FeatureSub1, Feature.FeatureSub2) == (other.FeatureName, other.FeatureSub1, other.FeatureSub2);
    }
}
