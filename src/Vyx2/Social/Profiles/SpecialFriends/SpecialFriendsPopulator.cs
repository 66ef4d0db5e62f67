/*
 * Fills a given set of icons with the friendships of one label, active ones first and then
 * outgoing requests. Subclasses supply the label and the icons. UpdateIcons does not empty surplus
 * icons; Clear does that.
 */
using Vyx2.Account;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Shows a player's special friends of one kind as icons. In the user's own profile, those whom he has asked follow.</summary>
public abstract class SpecialFriendsPopulator : ZephraBehaviour
{
    /// <summary>
    /// Numbers the calls of UpdateIcons. After its await, a call that is no longer the newest draws
    /// nothing, so a slow answer for an earlier profile cannot overwrite a later one.
    /// </summary>
    private int newestUpdate;

    [NotAuthored]
    public FriendsView? FriendsView { get; set; }

    protected abstract string Label { get; }

    protected abstract IReadOnlyList<SpecialFriendIconBase> Icons { get; }

    public async Task UpdateIcons(Profile profile, FriendLabelInfo fli, CancellationToken token)
    {
        var update = ++newestUpdate;
        var asked = profile.Id == Current.Profile?.Id ? fli.Outgoing : [];
        LabelRelationship[] labels = [.. fli.ActiveOfType(Label), .. asked.Where(request => request.LabelResourceIdentifier == Label)];
        var friends = labels.Length == 0 ? [] : await Managers.ProfileManager.GetProfilesFromCacheOrService(labels.Select(label => label.ProfileId), token);
        if (update != newestUpdate)
            return;

        foreach (var icon in Icons)
            icon.Setup(FriendsView);
        // Zip stops at the shorter list: of 5 labels for 3 icons the last 2 are dropped. A label
        // whose profile was not returned is shown with a null profile.
        foreach (var (icon, label) in Icons.Zip(labels))
            icon.Show(label, friends.FirstOrDefault(friend => friend.Id == label.ProfileId));
    }

    public void Clear()
    {
        foreach (var icon in Icons)
            icon.ClearProfile();
    }

    public void ShowAddIfPossible()
    {
        foreach (var icon in Icons.OfType<PlusAddSpecialFriendIcon>())
            icon.AllowAddButton();
    }
}
