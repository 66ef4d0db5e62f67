namespace Zephra.UI;

/// <summary>Shows a safety reminder once for each feature, when the player first begins to write there.</summary>
public interface IStaySafeTooltipTracker
{
    /// <summary>Shows the reminder, unless the player has seen it already. Ends when the tooltip is open.</summary>
    Task Show(Feature feature, RectTransform spawnOrigin, Direction direction, int padding, CancellationToken ct);

    /// <summary>Closes the reminder, even if it is still opening.</summary>
    void TryHide(Feature feature);
}
