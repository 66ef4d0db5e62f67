/*
 * Holds the durations, in seconds, and the curves for sliding shops; ArtbookShopTweener uses both
 * pairs, ArtbookShopSwitcher only TweenOutDuration.
 */
namespace Vyx2.Shops;

public sealed class ArtbookShopTweenConfig : ConfigAsset
{
    public float TweenInDuration { get; set; } = 0.3f;

    public Curve TweenInCurve { get; set; } = null!;

    public float TweenOutDuration { get; set; } = 0.3f;

    public Curve TweenOutCurve { get; set; } = null!;
}
