using Zephra.Social;

namespace Vyx2.Social;

public sealed class BestFriendsPopulator : SpecialFriendsPopulator
{
    public List<SpecialFriendIconBase> BestFriendsIcons { get; set; } = [];

    protected override string Label => FriendLabels.BestFriends;

    protected override IReadOnlyList<SpecialFriendIconBase> Icons => BestFriendsIcons;

    /// <summary>Ends the friendships with all best friends whose icons are selected, and cancels selected requests.</summary>
    public async Task RemoveFromThisToggleGroup(CancellationToken token)
    {
        foreach (var chosen in BestFriendsIcons.OfType<RemoveToAddSpecialFriendIcon>().Where(icon => icon.Toggle.IsOn).Select(icon => icon.Relationship).ToList())
            await chosen.GiveUp(token);
    }
}
