using Engine.UI;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>What owners do with their creations, for lists and previews.</summary>
public static class UGCHelper
{
    /// <summary>The tint of a creation that is gone.</summary>
    public static Color UGC_GRAYED_OUT_COLOR { get; } = new(1f, 1f, 1f, 0.3f);

    /// <param name="editButton">Rests meanwhile.</param>
    /// <param name="ugcInfo">Made from the record where there is none.</param>
    /// <param name="ugcItemModel">The creation.</param>
    /// <param name="token">Ends the flow.</param>
    public static void EditButtonClicked(Button editButton, PGCDownloadingInfoBase? ugcInfo, UGCItemGraphData ugcItemModel, CancellationToken token) =>
        new OwnersVisit(ugcInfo ?? ugcItemModel.ToDownloadingInfo(), ugcItemModel).Run(changesPrivacyOnly: false, editButton, token).Detach("A creation could not be opened for a change");

    /// <param name="editButton">Rests meanwhile.</param>
    /// <param name="ugcInfo">Made from the record where there is none.</param>
    /// <param name="ugcItemModel">The creation.</param>
    /// <param name="token">Ends the flow.</param>
    /// <param name="suggestedPrivacy">What the form offers in place of the present privacy.</param>
    public static void PrivacyEditButtonClicked(
        Button editButton, PGCDownloadingInfoBase? ugcInfo, UGCItemGraphData ugcItemModel, CancellationToken token, string? suggestedPrivacy = null) =>
        new OwnersVisit(ugcInfo ?? ugcItemModel.ToDownloadingInfo(), ugcItemModel) { SuggestedPrivacy = suggestedPrivacy }.Run(changesPrivacyOnly: true, editButton, token).Detach("A creation could not be opened for a change");
}
