using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Small popups that open above a profile.</summary>
internal static class ProfileMessages
{
    /// <summary>Shows a general error message. It gives no reason, because the player must not learn that somebody has blocked him.</summary>
    public static void ShowError() =>
        GenericPopupHelper.ShowPopup("ZEP_ERROR_TITLE", "ZEP_GENERIC_ERROR", "OK", closeClickOutside: true, PersistentState.NOT_PERSISTANT);

    public static void Explain(string header, string body, params object?[] arguments) => GenericPopupBuilder.Create()
        .WithHeader(header).WithBody(body, arguments).WithAcceptButton("VYX2_OK").WithCloseOnOverlayClick().Build()
        .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, CancellationToken.None).Detach($"The popup {header} could not be shown");

    /// <summary>Asks a question. Closing the popup without an answer counts as "no". Cancelling the token closes it.</summary>
    public static async Task<bool> Confirm(string header, string body, string? name, CancellationToken token, string yes = "OK", string no = "CANCEL") =>
        await GenericPopupBuilder.Create().WithHeader(header).WithBody(body, [name]).Ask(yes, no, token) == true;
}
