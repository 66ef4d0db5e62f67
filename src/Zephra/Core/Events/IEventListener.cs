namespace Zephra.Core;

/// <summary>A receiver as the bus keeps it.</summary>
public interface IEventListener
{
    /// <summary>Tells which receiver this is: the handler's type, or the callback.</summary>
    object Reference { get; }

    void Publish(EventBase eventBase);
}
