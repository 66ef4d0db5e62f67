using Zephra.Social;

namespace Vyx2.Social;

/// <summary>A row of the friends browser. Icons show whether the player is the user's best friend or sweetheart.</summary>
public sealed class ClientFriendsBrowserItemRenderer : FriendsBrowserItemRenderer
{
    [Authored]
    private SceneObject BestieIcon { get; set; } = null!;

    [Authored]
    private SceneObject SweetheartIcon { get; set; } = null!;

    protected override void ShowEntry(object entry)
    {
        // When the tab changes, entries of the new tab may arrive before its rows.
        if (entry is Profile profile)
            SetModel(profile);
    }

    protected override void OnProfileChanged(Profile shown)
    {
        base.OnProfileChanged(shown);
        Bind(nameof(shown.LabelRelationObjects)).To(() =>
        {
            BestieIcon.SetActive(IsLabelMatch(shown, FriendLabels.BestFriends));
            SweetheartIcon.SetActive(IsLabelMatch(shown, FriendLabels.SweetHearts));
        });
    }
}
