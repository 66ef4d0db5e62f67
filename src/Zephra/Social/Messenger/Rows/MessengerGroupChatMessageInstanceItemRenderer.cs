namespace Zephra.Social;

/// <summary>An empty row for messages about groups, which are not shown.</summary>
public sealed class MessengerGroupChatMessageInstanceItemRenderer : MessengerMessageInstanceItemRenderer
{
    public override string GetResourceId() => "messenger_group_chat_item_renderer";
}
