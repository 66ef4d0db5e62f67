/*
 * Fills a row from a relation object, whose label selects the icon and the buttons and whose
 * profile goes to SetModel.
 */
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>A row of the friends browser with a request to be best friends or sweethearts.</summary>
public sealed class ClientSpecialFriendsBrowserItemRenderer : FriendsBrowserItemRenderer
{
    [Authored]
    private SceneObject BestieIcon { get; set; } = null!;

    [Authored]
    private SceneObject SweetheartIcon { get; set; } = null!;

    protected override void ShowEntry(object entry)
    {
        // An entry of another type gives null. Both icons are then switched off and the label is
        // cleared, but SetModel is not called.
        var request = entry as FriendsBrowserRelationObject;
        var label = request?.LabelRelationObject.Label;
        BestieIcon.SetActive(label == FriendLabels.BestFriends);
        SweetheartIcon.SetActive(label == FriendLabels.SweetHearts);
        (RelationshipComponent as ClientRelationshipComponent)?.SetLabel(label);
        if (request is not null)
            SetModel(request.Profile);
    }
}
