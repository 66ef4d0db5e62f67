namespace Vyx2.Creations;

/// <summary>Sizes and times of the selection frame. Distances are shares of half the shorter side of the view.</summary>
public sealed class UGCSelectionConfig : ConfigAsset
{
    private static readonly StaticState<UGCSelectionConfig?> Loaded = new(() => null);

    public static UGCSelectionConfig Instance => Loaded.Value ??= App.Resources.Load<UGCSelectionConfig>("config/UGCSelectionConfig");

    public float ButtonDistanceFromSelectionLine { get; init; } = 0.15f;

    /// <summary>From the middle of one button to that of the next.</summary>
    public float DistanceBetweenButtons { get; init; } = 0.18f;

    /// <summary>On a touch screen that is no higher than this, corners and sides are enlarged.</summary>
    public float ScreenHeightThresholdInInchesForUsingBigHitArea { get; init; } = 3.5f;

    public float HandleHitAreaScaleOnMobile { get; init; } = 2f;

    /// <summary>In seconds, as are the others.</summary>
    public float ButtonAppearTweenDuration { get; init; } = 0.2f;

    public float ButtonDisappearTweenDuration { get; init; } = 0.2f;

    public float ButtonSwitchSideDuration { get; init; } = 0.1f;

    /// <summary>Narrower or lower elements are hard to hit, so they get a handle to move them by.</summary>
    public float SizeWhereMovementHandleAppears { get; init; } = 0.35f;
}
