using Zephra.Social;

namespace Vyx2.Social;

public sealed class BestFriendsPopulator : SpecialFriendsPopulator
{
    public List<SpecialFriendIconBase> BestFriendsIcons { get; set; } = [];

    protected override string Label => FriendLabels.BestFriends;

    protected override IReadOnlyList<SpecialFriendIconBase> Icons => BestFriendsIcons;

    /// <summary>Gives up everybody whose icon is chosen.</summary>
    public async Task RemoveFromThisToggleGroup(CancellationToken token)
    {
        foreach (var chosen in BestFriendsIcons.OfType<RemoveToAddSpecialFriendIcon>().Where(icon => icon.Toggle.IsOn).Select(icon => icon.Relationship).ToList())
            await chosen.GiveUp(token);
    }
}
