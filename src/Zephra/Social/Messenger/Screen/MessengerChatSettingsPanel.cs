/*
 * Shows the settings of one conversation, which Messenger.ChatSettingsWith hands over after
 * opening the panel, and from which the back button asks the messenger for that chat.
 */
using Zephra.UI;

namespace Zephra.Social;

public sealed class MessengerChatSettingsPanel : MessengerPanel
{
    private const string Settings = "604a7e30-1921-41c7-8268-74b262ffa104";
    private const string BackButton = "1f361582-f69f-4968-90c3-47e24a5598c2";

    private MessengerConversation? conversation;

    public MessengerChatSettingsPanel(Messenger messenger)
        : base(messenger, Settings) => Messenger.Part<ButtonUI>(BackButton).Clicked += OnBackButton;

    public void With(MessengerConversation shown) => conversation = shown;

    /// <summary>
    /// Only the reference goes; the chat panel still owns the conversation.
    /// </summary>
    protected override void OnClose(bool withTransition) => conversation = null;

    private void OnBackButton()
    {
        if (conversation is not null)
            Messenger.ChatWith(conversation, withTransition: true);
    }
}
