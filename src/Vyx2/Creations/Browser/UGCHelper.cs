using Engine.UI;
using Vyx2.Account;
using Zephra.Account;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Starts an owner's changes to his creations, for lists and previews.</summary>
public static class UGCHelper
{
    private const string Failure = "A creation could not be opened for a change";

    /// <summary>The tint of a creation that no longer exists.</summary>
    public static Color UGC_GRAYED_OUT_COLOR { get; } = new(1f, 1f, 1f, 0.3f);

    /// <summary>Whether others do not see the player's public creations, because his parents have taken their consent back. Homes stay visible.</summary>
    public static bool AreHiddenByParents => AccountGate.StandingFor(Wish.ShowPage) is Standing.NotAsked or Standing.Waiting or Standing.Refused;

    /// <summary>Whether this applies to one creation, which may also be somebody else's.</summary>
    public static bool IsHiddenByParents(UgcInfo creation) =>
        creation.PrivacyStatus == PrivacyStatusStrings.Public && creation.Type != UGCTypeStrings.MyHome && creation.Owner == Current.Profile?.Id
        && AreHiddenByParents;

    /// <summary>What the player reads about a public creation of his own while others do not see it, or no new words in it; null if they do.</summary>
    public static (string Key, object?[]? Arguments)? LineForShown() => AreHiddenByParents ? ("ZEP_STANDING_HIDDEN", null) : AccountGate.LineFor(Wish.Comment);

    /// <param name="editButton">Disabled until the flow has ended.</param>
    /// <param name="ugcInfo">Made from the record if null.</param>
    /// <param name="ugcItemModel">The creation's record.</param>
    /// <param name="token">Cancels the flow.</param>
    public static void EditButtonClicked(Button editButton, PGCDownloadingInfoBase? ugcInfo, UGCItemGraphData ugcItemModel, CancellationToken token)
    {
        var visit = new OwnersVisit(ugcInfo ?? ugcItemModel.ToDownloadingInfo(), ugcItemModel);
        visit.Run(changesPrivacyOnly: false, editButton, token).Detach(Failure);
    }

    /// <param name="editButton">Disabled until the flow has ended.</param>
    /// <param name="ugcInfo">Made from the record if null.</param>
    /// <param name="ugcItemModel">The creation's record.</param>
    /// <param name="token">Cancels the flow.</param>
    /// <param name="suggestedPrivacy">The privacy that the form preselects instead of the current one.</param>
    public static void PrivacyEditButtonClicked(
        Button editButton, PGCDownloadingInfoBase? ugcInfo, UGCItemGraphData ugcItemModel, CancellationToken token, string? suggestedPrivacy = null)
    {
        var visit = new OwnersVisit(ugcInfo ?? ugcItemModel.ToDownloadingInfo(), ugcItemModel) { SuggestedPrivacy = suggestedPrivacy };
        visit.Run(changesPrivacyOnly: true, editButton, token).Detach(Failure);
    }
}
