using Engine.Text;
using Engine.UI;

namespace Zephra.UI;

/// <summary>
/// A popup for when nothing else can be shown: it comes with the program and needs neither layers nor the asset service.
/// </summary>
public sealed class FallbackPopup : Component
{
    public Button? ConfirmButton { get; set; }

    public TextGraphic? ConfirmText { get; set; }

    public Button? CancelButton { get; set; }

    public TextGraphic? CancelText { get; set; }

    public TextGraphic? TitleText { get; set; }

    public TextGraphic? MessageText { get; set; }

    [NotAuthored]
    public Action<GenericPopupResponse>? Callback { get; set; }

    /// <summary>Shows a message with an OK button.</summary>
    public static void OpenWith(string message) => OpenWith("Simple Popup", message, "OK", null, showCancel: false, "");

    /// <summary>If the build has no template for the popup, shows nothing and never calls back.</summary>
    public static void OpenWith(
        string title, string message, string confirmLabel, Action<GenericPopupResponse>? callback, bool showCancel, string cancelLabel)
    {
        if (GameConfig.Instance?.UIConfig.FallbackPopupTemplate.OrNull()?.Instantiate().Get<FallbackPopup>() is not { } popup)
            return;

        popup.Callback = callback;
        Write(popup.TitleText, title);
        Write(popup.MessageText, message);
        Write(popup.ConfirmText, confirmLabel);
        Write(popup.CancelText, cancelLabel);
        popup.CancelButton.OrNull()?.SceneObject.SetActive(showCancel);
    }

    protected override void OnCreated()
    {
        ConfirmButton.OrNull()?.Clicked.Add(OnConfirm);
        CancelButton.OrNull()?.Clicked.Add(OnCancel);
    }

    /// <summary>Messages may come from any source, so markup in them is shown as plain text.</summary>
    private static void Write(TextGraphic? label, string text)
    {
        if (label.IsAlive())
            (label.IsRich, label.Text) = (false, text);
    }

    private void OnConfirm() => End(GenericPopupResponse.Confirm);

    private void OnCancel() => End(GenericPopupResponse.Cancel);

    private void End(GenericPopupResponse response)
    {
        SceneObject.Destroy();
        Callback?.Invoke(response);
    }
}
