/*
 * Feeds chat lines into an item list that is only there once the layout has loaded. Until
 * SetupComponents finds it, AppendMessage collects lines in pendingMessages; they are then
 * replayed in order, and later ones go straight to the list. Append runs detached, so a caller
 * neither waits for the row nor sees its failure.
 */
using Zephra.UI;

namespace Zephra.Social;

/// <summary>A list of chat lines that layouts can contain.</summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public sealed class ChatFeedUI : UILoadable
{
    public new const string TypeName = "chat-feed";

    private const string Layout = "chat_feed_base_ui";

    private const string Lines = "24b1b03b-61d2-45f8-b159-54c04510f9ce";

    private readonly List<IChatFeedMessage> pendingMessages = [];
    private ItemListUI? itemList;

    public override string GetTypeName() => TypeName;

    public override void Setup(Dictionary<string, object?> data)
    {
        base.Setup(data);
        // Set after the base call, so the layout stays the same whatever the base does with the
        // data.
        ResourceId = Layout;
    }

    /// <summary>Adds a line. If the list has not loaded yet, the line appears when it has.</summary>
    public void AppendMessage(IChatFeedMessage message)
    {
        if (itemList is null)
            pendingMessages.Add(message);
        else
            Append(itemList, message).Detach("A line is missing in the chat");
    }

    public void Clear() => itemList?.Clear();

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = Layout;
        RegisterDependencies<TextAsset>([ChatFeedSystemMessageRenderer.Layout, ChatFeedUserMessageRenderer.Layout], checkForPatches: true);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        itemList = GetComponentById<ItemListUI>(Lines);
        // The queue is copied and emptied first, because AppendMessage puts lines back into it if
        // the layout has no such list.
        IChatFeedMessage[] waiting = [.. pendingMessages];
        pendingMessages.Clear();
        Array.ForEach(waiting, AppendMessage);
    }

    private static async Task Append(ItemListUI element, IChatFeedMessage message)
    {
        // The new model is still a ChatFeedUserMessage, so a factory that does not know the emoji
        // type falls back to the usual row.
        if (message is ChatFeedUserMessage said && EmojiSymbolTranslator.Instance.HasSingleEmoji(said.Message))
            message = new ChatFeedUserSingleEmojiMessage(said.Message, said.Profile);

        var list = element.GetItemList()!;
        await list.AddItemModel(message);
        // The element can be gone after the await. A selected list keeps its position.
        if (element.IsAlive() && !element.IsSelected && list.CanBeDragged())
            list.ScrollToLastElement();
    }
}
