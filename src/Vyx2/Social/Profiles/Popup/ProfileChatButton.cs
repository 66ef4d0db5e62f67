/*
 * Opens a chat from a profile, after MessageReaders has checked that both players can use it.
 * Setup binds the button to the profile of the popup, a click starts OpenChat, and Dispose unbinds
 * the button and cancels an attempt that is still waiting.
 */
using Engine.UI;
using Vyx2.UI;
using Zephra.Analytics;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>The button that opens a chat with the player whose profile is shown.</summary>
public sealed class ProfileChatButton : ZephraBehaviour, IDisposable
{
    private CancellationTokenSource cts = new();
    private Profile? chatWithProfile;
    private Action? onClickAction;

    public Button MessageButton { get; set; } = null!;

    public void Setup(ProfilePopup profilePopup, Action? onClickAction)
    {
        chatWithProfile = profilePopup.GetProfile();
        this.onClickAction = onClickAction;
        // Dispose cancels the source for good, so each Setup needs a new one for the button to
        // work again.
        cts = new CancellationTokenSource();
        MessageButton.Setup(MessageClicked, !profilePopup.IsMyProfile());
    }

    public void UpdateMessageButton(bool interactable) => MessageButton.IsInteractable = interactable;

    /// <summary>
    /// Profile and token are passed at the click, so the attempt keeps its own values when Dispose
    /// clears the field.
    /// </summary>
    public void MessageClicked() => OpenChat(chatWithProfile!, cts.Token).Detach("The chat did not open from a profile");

    public void Dispose()
    {
        chatWithProfile = null;
        MessageButton.TearDown(MessageClicked);
        cts.Cancel();
    }

    private async Task OpenChat(Profile profile, CancellationToken token)
    {
        try
        {
            // False also covers a player who has chosen another partner meanwhile; then this chat
            // must not open.
            if (!await MessageReaders.CanChatOrExplain(profile, token))
                return;

            // Runs only once the chat is allowed, and before the messenger opens.
            onClickAction?.Invoke();
            Messenger.Open(profile, nameof(UIConfig.FixedLayers.Back));
            ConversationUsage.Begin(QuillfenFeatureSenderConstants.OTHER_PROFILE, profile);
        }
        catch (ServiceException)
        {
            // The player can click again.
        }
    }
}
