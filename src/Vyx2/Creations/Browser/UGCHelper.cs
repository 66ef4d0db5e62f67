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

    /// <summary>Whether others do not see a public creation of the player, because his parents have taken their consent back. Homes stay visible.</summary>
    public static bool IsHiddenByParents(UgcInfo creation) =>
        creation.PrivacyStatus == PrivacyStatusStrings.Public && creation.Type != UGCTypeStrings.MyHome && creation.Owner == Current.Profile?.Id
        && AccountGate.StandingFor(Wish.ShowPage) is Standing.NotAsked or Standing.Waiting or Standing.Refused;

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
