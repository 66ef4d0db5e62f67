/*
 * Draws a conversation row and redraws it when the conversation changes or a new day begins.
 * RenderModel subscribes to the model through Follow, and Reset unsubscribes, so a reused row
 * follows one conversation at a time. Render sets text, time and read state at once, while
 * RenderPartner adds the title and picture when they have been loaded.
 */
using System.Numerics;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>A row in the list of conversations, with the partner and the last message.</summary>
public sealed class MessengerConversationItemRenderer : ItemListRendererBase
{
    public const string Layout = "messenger_conversation_item_renderer";

    private const string NameText = "34bff2bb-1519-48c8-b12f-fb889643371b";
    private const string LastMessage = "90fbccf3-d704-4d83-b407-e2494f29f747";
    private const string Time = "e3587950-4c2e-4bfb-8141-c498c3646e40";
    private const string Face = "6d77db06-7696-4b6d-8bd5-6579b2671588";
    private const string ReadConversationButton = "9a0fe14a-9cfd-4b88-bde5-f6db8dd641fc";
    private const string UnreadConversationButton = "4a9b1019-8ac6-4624-a6be-b71a6a5422a3";

    private MessengerConversation? conversation;
    private PlayerName title = null!;
    private TextUI lastMessage = null!;
    private TextUI time = null!;
    private ButtonUI readButton = null!;
    private ButtonUI unreadButton = null!;
    private AvatarSnapshotUI avatar = null!;
    private Vector2 size;

    public override string GetResourceId() => Layout;

    public override void RenderModel()
    {
        Follow(Model as MessengerConversation);
        Render();
    }

    /// <summary>
    /// The side along the list keeps its size from the layout and the other takes that of the
    /// panel: a layout of 300 by 80 in a vertical list 500 wide gives 500 by 80.
    /// </summary>
    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => isVertical ? size with { X = panel.Width } : size with { Y = panel.Height };

    public override void Reset()
    {
        Follow(null);
        base.Reset();
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        size = RectTransform.SizeDelta;
        title = new PlayerName(GetComponentById<TextUI>(NameText), GetComponentByName<TextUI>("messenger_username_vip"));
        lastMessage = Part<TextUI>(LastMessage);
        time = Part<TextUI>(Time);
        avatar = Part<AvatarSnapshotUI>(Face);
        readButton = Part<ButtonUI>(ReadConversationButton);
        unreadButton = Part<ButtonUI>(UnreadConversationButton);
        readButton.Clicked += OpenConversation;
        unreadButton.Clicked += OpenConversation;

        // The time of a message of yesterday has to look like one.
        this.Listen<NewDayEvent>(_ => Render());
    }

    private void Follow(MessengerConversation? shown)
    {
        // Unsubscribing first keeps a second call with the same conversation from attaching Render
        // twice, and stops the former conversation from redrawing this row.
        conversation?.OnChange -= Render;
        conversation = shown;
        conversation?.OnChange += Render;
    }

    private void Render()
    {
        // A null conversation fails this pattern too, so a new day that begins after Reset draws
        // nothing.
        if (conversation is not { LastMessage: var last } shown)
            return;

        if (last?.FilteringInfo is { } filtered)
            lastMessage.SetMarkup(FilteredWords.Mark(last.GetMessageContent() ?? "", filtered, lastMessage.Text.Font));
        else
            lastMessage.SetText(last?.GetMessageContent() ?? "");
        time.SetText(last is null ? "" : DateFormat.GetFormattedTimeDiffString(last.Timestamp));
        // The two buttons are never visible together; both open the conversation and differ only
        // in the state that they stand for.
        unreadButton.Visible = shown.HasUnread;
        readButton.Visible = !shown.HasUnread;
        RenderPartner(shown).Detach("A conversation is listed without its partner");
    }

    private async Task RenderPartner(MessengerConversation shown)
    {
        // Clears the former title, which would otherwise stay on a reused row until the new one is
        // known.
        title.Show(null);
        var name = await shown.GetConversationTitle(CancellationToken.None);
        var partner = await shown.GetOtherUserProfile();
        // The row may have been reset or given another conversation during the two waits, and a
        // late answer must not overwrite what it shows now.
        if (conversation != shown)
            return;

        title.Show(name, partner?.IsMember == true);
        avatar.Show(partner);
    }

    private void OpenConversation()
    {
        if (conversation is not null)
            Messenger.Open(conversation);
    }
}
