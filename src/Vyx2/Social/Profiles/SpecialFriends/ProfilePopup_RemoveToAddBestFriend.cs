/*
 * Lets the player choose which best friend to give up, with the toggle group holding the choice.
 * The base class enables the confirm button once the loading in SetProfile has succeeded, and
 * calls GiveUpChoice only while a toggle is active.
 */
using Engine.UI;
using Zephra.Social;

namespace Vyx2.Social;

public sealed class ProfilePopup_RemoveToAddBestFriend : ReplaceSpecialFriendView
{
    public BestFriendsPopulator BestFriendsPopulator { get; set; } = null!;

    public ToggleGroup ToggleGroup { get; set; } = null!;

    protected override string Label => FriendLabels.BestFriends;

    protected override bool HasChoice => ToggleGroup.Active is not null;

    /// <param name="newProfile">The user's own profile.</param>
    public void SetProfile(Profile newProfile) => Begin(async token =>
    {
        BodyText.FormatArgs = [FriendLabelInfo.MaxSlotsOfType(Label)];
        // UpdateIcons leaves icons beyond the number of labels as they were, so old faces must go
        // first.
        BestFriendsPopulator.Clear();
        await BestFriendsPopulator.UpdateIcons(newProfile, await FriendLabelInfo.GetFriendLabelInfo(newProfile, token), token);
    });

    protected override Task GiveUpChoice(CancellationToken token) => BestFriendsPopulator.RemoveFromThisToggleGroup(token);
}
