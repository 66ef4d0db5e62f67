using Zephra.Net;

namespace Zephra.Social;

/// <summary>Leaves it to the game where a line is shown.</summary>
public class ChatFeedEventHandler : IEventHandler<ChatFeedEvent>
{
    public void Execute(ChatFeedEvent e)
    {
        if (e.Type == ChatFeedEventType.APPEND_MESSAGE)
            HandleAppendMessage(e.Payload);
    }

    protected virtual void HandleAppendMessage(IChatFeedPayload? payload)
    {
    }
}
