/*
 * Supplies the sweetheart label and a single icon, so one relationship is drawn at most, an active
 * one before a request.
 */
using Zephra.Social;

namespace Vyx2.Social;

public sealed class SweetHeartPopulator : SpecialFriendsPopulator
{
    public SpecialFriendIconBase SweetHeartIcon { get; set; } = null!;

    protected override string Label => FriendLabels.SweetHearts;

    protected override IReadOnlyList<SpecialFriendIconBase> Icons => [SweetHeartIcon];
}
