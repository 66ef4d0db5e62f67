using Zephra.Net;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Opens the tooltip that lists the hidden words of a message.</summary>
/// <param name="direction">The side of the message on which the tooltip opens.</param>
/// <param name="spawnOrigin">The message on the screen.</param>
/// <param name="filteringInfo">The safety filter's result for the message.</param>
/// <param name="profile">The message's author.</param>
public sealed class FilteredWordsTooltipOpenEvent(Direction direction, RectTransform spawnOrigin, FilteringInfo filteringInfo, Profile profile) : EventBase
{
    public Direction Direction { get; } = direction;

    public RectTransform SpawnOrigin { get; } = spawnOrigin;

    public FilteringInfo FilteringInfo { get; } = filteringInfo;

    public Profile Profile { get; } = profile;
}
