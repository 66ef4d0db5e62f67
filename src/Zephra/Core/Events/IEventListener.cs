namespace Zephra.Core;

/// <summary>A receiver that is registered with the event bus.</summary>
public interface IEventListener
{
    /// <summary>Identifies the receiver: the type of the handler, or the callback.</summary>
    object Reference { get; }

    void Publish(EventBase eventBase);
}
