using Zephra.Social;

namespace Vyx2.Social;

/// <summary>A player with the icons of what he is to the one who looks.</summary>
public sealed class ClientFriendsBrowserItemRenderer : FriendsBrowserItemRenderer
{
    [Authored]
    private SceneObject BestieIcon { get; set; } = null!;

    [Authored]
    private SceneObject SweetheartIcon { get; set; } = null!;

    protected override void ShowEntry(object entry)
    {
        // When the tab changes, its entries can come before its rows.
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
