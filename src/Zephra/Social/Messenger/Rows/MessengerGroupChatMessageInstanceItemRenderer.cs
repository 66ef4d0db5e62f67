namespace Zephra.Social;

/// <summary>Takes no room: news of groups have nothing to show.</summary>
public sealed class MessengerGroupChatMessageInstanceItemRenderer : MessengerMessageInstanceItemRenderer
{
    public override string GetResourceId() => "messenger_group_chat_item_renderer";
}
