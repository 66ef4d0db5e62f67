using Zephra.Net;

namespace Zephra.Social;

/// <summary>Does nothing with chat lines by default; each game decides where it shows them.</summary>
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
