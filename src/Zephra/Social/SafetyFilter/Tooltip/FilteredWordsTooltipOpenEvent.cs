using Zephra.Net;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>The player wants to know which words of a message were hidden.</summary>
/// <param name="direction">The side of the message on which the answer stands.</param>
/// <param name="spawnOrigin">The message.</param>
/// <param name="filteringInfo">What the safety filter thinks of it.</param>
/// <param name="profile">Who wrote it.</param>
public sealed class FilteredWordsTooltipOpenEvent(Direction direction, RectTransform spawnOrigin, FilteringInfo filteringInfo, Profile profile) : EventBase
{
    public Direction Direction { get; } = direction;

    public RectTransform SpawnOrigin { get; } = spawnOrigin;

    public FilteringInfo FilteringInfo { get; } = filteringInfo;

    public Profile Profile { get; } = profile;
}
