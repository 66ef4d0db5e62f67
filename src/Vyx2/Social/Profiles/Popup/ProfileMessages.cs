using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Small popups that open above a profile.</summary>
internal static class ProfileMessages
{
    private const string Front = nameof(UIConfig.FixedLayers.Front);

    /// <summary>Shows a general error message. It gives no reason, because the player must not learn that somebody has blocked him.</summary>
    public static void ShowError() =>
        GenericPopupHelper.ShowPopup("ZEP_ERROR_TITLE", "ZEP_GENERIC_ERROR", "OK", closeClickOutside: true, PersistentState.NOT_PERSISTANT);

    public static void Explain(string header, string body, params object?[] arguments) => GenericPopupBuilder.Create()
        .WithHeader(header).WithBody(body, arguments).WithAcceptButton("VYX2_OK").WithCloseOnOverlayClick().Build()
        .Open(Front, PersistentState.NOT_PERSISTANT, CancellationToken.None).Detach($"The popup {header} could not be shown");

    /// <summary>Asks a question. Closing the popup without "OK" counts as "no". Cancelling the token closes it.</summary>
    public static async Task<bool> Confirm(string header, string body, string? name, CancellationToken token)
    {
        var isConfirmed = false;
        var question = GenericPopupBuilder.Create()
            .WithHeader(header).WithBody(body, [name]).WithAcceptButton("OK", _ => isConfirmed = true).WithDeclineButton("CANCEL").Build();
        if (await Managers.ViewManager.OpenGenericPopupAsync(Front, persistent: false, token) is not { } view)
            return false;

        view.ViewModel = (GenericPopupViewModel)question;
        try
        {
            await App.Loop.Until(() => !view.IsAlive(), token);
        }
        finally
        {
            view.OrNull()?.Close();
        }

        return isConfirmed;
    }
}
