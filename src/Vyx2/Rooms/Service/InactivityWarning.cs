using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Asks a player whether he is still there, before a room or a game sends him away.</summary>
internal sealed class InactivityWarning
{
    private readonly SinglePopup popup = new();

    /// <summary>Whether the player has not answered the last warning. Closing it is no answer.</summary>
    public bool IsUnanswered { get; private set; }

    public void Open(Action sayStillHere)
    {
        IsUnanswered = true;
        popup.Open(
            GenericPopupBuilder.Create()
                .WithHeader("VYX2_AFK_POPUP_TITLE")
                .WithBody("VYX2_AFK_POPUP_TEXT")
                .WithAcceptButton("VYX2_OK", _ =>
                {
                    IsUnanswered = false;
                    sayStillHere();
                    Close();
                })
                .Build(),
            nameof(UIConfig.FixedLayers.Front));
    }

    public void Close() => popup.Close();
}
