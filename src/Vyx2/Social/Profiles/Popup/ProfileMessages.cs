using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>The small popups that open over a profile.</summary>
internal static class ProfileMessages
{
    private const string Front = nameof(UIConfig.FixedLayers.Front);

    /// <summary>Gives no reason, for that may be a block of which the player must not learn.</summary>
    public static void ShowError() =>
        GenericPopupHelper.ShowPopup("ZEP_ERROR_TITLE", "ZEP_GENERIC_ERROR", "OK", closeClickOutside: true, PersistentState.NOT_PERSISTANT);

    public static void Explain(string header, string body, params object?[] arguments) => GenericPopupBuilder.Create()
        .WithHeader(header).WithBody(body, arguments).WithAcceptButton("VYX2_OK").WithCloseOnOverlayClick().Build()
        .Open(Front, PersistentState.NOT_PERSISTANT, CancellationToken.None).Detach($"The popup {header} could not be shown");

    public static void OfferRegistration(string reason) =>
        EventBus.Instance.Publish(new RegistrationEvent(RegistrationEventType.OPEN_PRE_REGISTRATION, new PreRegistrationPayload { Type = reason }));

    /// <summary>A question that goes away in any other way than by its OK counts as declined. Cancelling takes it away.</summary>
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
