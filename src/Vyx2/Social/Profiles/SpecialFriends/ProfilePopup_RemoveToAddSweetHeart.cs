using Zephra.Social;

namespace Vyx2.Social;

public sealed class ProfilePopup_RemoveToAddSweetHeart : ReplaceSpecialFriendView
{
    public SceneObject Spinner { get; set; } = null!;

    public SceneObject Content { get; set; } = null!;

    /// <summary>The relationship that will be given up, or the request for one.</summary>
    public LabelRelationship? Relationship { get; private set; }

    protected override string Label => FriendLabels.SweetHearts;

    /// <param name="newProfile">The user's own profile.</param>
    /// <param name="newSweetHeart">The player who will replace the current sweetheart.</param>
    public void SetProfile(Profile newProfile, Profile newSweetHeart) => Begin(async token =>
    {
        var labels = await FriendLabelInfo.GetFriendLabelInfo(newProfile, token);
        labels.HasOutgoingConnection(labels.Outgoing, Label, out var request);
        Relationship = labels.SweetHearts is [var active, ..] ? active : request;
        var present = Relationship is null ? null : await Managers.ProfileManager.GetProfileFromCacheOrService(Relationship.ProfileId, token);
        BodyText.FormatArgs = [present?.Name ?? "?", newSweetHeart.Name];
        Content.SetActive(true);
        Spinner.SetActive(false);
    });

    protected override Task GiveUpChoice(CancellationToken token) => Relationship.GiveUp(token);
}
