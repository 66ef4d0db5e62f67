/*
 * Confirms with the player, asks the service to delete the creation, and shows an error popup if
 * the service reports failure.
 */
using Vyx2.Account;
using Zephra.Creations;
using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Asks the player to confirm, and then deletes one of his creations.</summary>
public sealed class DeleteUGCSequence(PGCDownloadingInfoBase ugcInfo)
{
    /// <summary>Returns whether the creation was deleted.</summary>
    public async Task<bool> Run(CancellationToken token)
    {
        // A type without a studio leaves the kind empty in the question.
        var kind = CreationKinds.Find(ugcInfo.Type)?.Studio is { NameKey: var key } ? Managers.LocalizationManager.Translate(key) : "";
        // A null answer counts as no, so only an explicit yes deletes.
        if (await GenericPopupBuilder.Create().WithBody("VYX2_UGC_DELETETHIS", [kind]).Ask("YES", "NO", token) != true)
            return false;

        var isDeleted = await Services.UgcService!.DeleteUgcAsync(Current.Profile!.Id!, ugcInfo.Id!, token);
        // Cancellation during the request ends in an exception, without the error popup.
        token.ThrowIfCancellationRequested();
        if (!isDeleted)
            GenericPopupHelper.ShowPopup("ZEP_ERROR_TITLE", "ZEP_GENERIC_LOGIN_ERROR", "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);
        return isDeleted;
    }
}
