namespace Zephra.UI;

/// <summary>Reminds the player once for each feature, when he first begins to write there.</summary>
public interface IStaySafeTooltipTracker
{
    /// <summary>Ends when the tooltip is open, or at once when it is not shown again.</summary>
    Task Show(Feature feature, RectTransform spawnOrigin, Direction direction, int padding, CancellationToken ct);

    /// <summary>Takes the tooltip away, also one that is still to come.</summary>
    void TryHide(Feature feature);
}
