/*
 * Fills a row with a friend's name and picture, and opens a chat with that friend when its button
 * is clicked. SetupComponents has to run before RenderModel, because it finds the parts that are
 * filled there.
 */
using Zephra.UI;

namespace Zephra.Social;

/// <summary>The row of a friend to whom the player can write.</summary>
public sealed class MessengerNewMessageItemRenderer : ItemListRendererBase
{
    public const string Layout = "messenger_new_message_item_renderer";

    private const string NameText = "99034485-def4-458f-b124-1b8acaee36a8";
    private const string Face = "f05f976e-f4da-4802-beea-4aec7d7e83f4";
    private const string WriteToFriendButton = "a3efb2bb-6c63-43b2-822b-1241a41f91f3";

    private TextUI userName = null!;
    private AvatarSnapshotUI avatar = null!;

    public override string GetResourceId() => Layout;

    public override void RenderModel()
    {
        if (Model is not Profile friend)
            return;

        userName.SetText(friend.Name);
        avatar.Show(friend);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        userName = Part<TextUI>(NameText);
        avatar = Part<AvatarSnapshotUI>(Face);
        // The handler reads Model at the moment of the click, so a reused row opens the chat of
        // its current friend.
        GetComponentById<ButtonUI>(WriteToFriendButton)?.Clicked += OpenChat;
    }

    private void OpenChat()
    {
        if (Model is Profile friend)
            Messenger.Open(friend, nameof(UIConfig.FixedLayers.Back));
    }
}
