namespace Vyx2.Creations;

/// <summary>Sizes and durations of the selection frame. Distances are shares of half the window's shorter side.</summary>
public sealed class UGCSelectionConfig : ConfigAsset
{
    private static readonly StaticState<UGCSelectionConfig?> Loaded = new(() => null);

    public static UGCSelectionConfig Instance => Loaded.Value ??= App.Resources.Load<UGCSelectionConfig>("config/UGCSelectionConfig");

    public float ButtonDistanceFromSelectionLine { get; init; } = 0.15f;

    /// <summary>Distance between the middles of neighbouring buttons.</summary>
    public float DistanceBetweenButtons { get; init; } = 0.18f;

    /// <summary>Height of a touch screen, in inches, up to which the grips at corners and sides are enlarged.</summary>
    public float ScreenHeightThresholdInInchesForUsingBigHitArea { get; init; } = 3.5f;

    public float HandleHitAreaScaleOnMobile { get; init; } = 2f;

    /// <summary>This and the following durations are in seconds.</summary>
    public float ButtonAppearTweenDuration { get; init; } = 0.2f;

    public float ButtonDisappearTweenDuration { get; init; } = 0.2f;

    public float ButtonSwitchSideDuration { get; init; } = 0.1f;

    /// <summary>Elements narrower or lower than this are hard to hit, so they get an extra button by which they can be moved.</summary>
    public float SizeWhereMovementHandleAppears { get; init; } = 0.35f;
}
