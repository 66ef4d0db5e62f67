/*
 * Keeps a running score of a creation's elements and compares it with a fixed budget.
 * CanAddElement only asks; callers report each addition and removal themselves, or the score
 * drifts from the page.
 */
namespace Vyx2.Creations;

/// <summary>Estimates how much memory the creation in an editor needs, and whether another element still fits.</summary>
public sealed class MemoryUsageCalculator
{
    public const int MaxScore = 105_000;

    private static readonly Dictionary<UGCElementType, int> MemoryScore = new()
    {
        [UGCElementType.Avatar] = 10_000,
        [UGCElementType.PropAs2DElement] = 30,
        [UGCElementType.Sprite] = 50,
        [UGCElementType.ResizeableSprite] = 30,
        [UGCElementType.TiledSprite] = 20,
        [UGCElementType.VectorSprite] = 5,
        [UGCElementType.Effect] = 5,
    };

    private int currentScore;

    /// <summary>
    /// The limit is inclusive: ten avatars make 100,000, so an eleventh is refused, but 100 sprites
    /// still fit exactly.
    /// </summary>
    public bool CanAddElement(UGCElementModel elementModel) => currentScore + GetElementScore(elementModel) <= MaxScore;

    public void ElementAdded(UGCElementModel elementModel) => currentScore += GetElementScore(elementModel);

    public void ElementRemoved(UGCElementModel elementModel) => currentScore -= GetElementScore(elementModel);

    public void Reset() => currentScore = 0;

    /// <summary>
    /// Types without an entry count as 0.
    /// </summary>
    private static int GetElementScore(UGCElementModel elementModel) => MemoryScore.GetValueOrDefault(elementModel.Type);
}
