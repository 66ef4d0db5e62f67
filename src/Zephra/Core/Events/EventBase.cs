namespace Zephra.Core;

/// <summary>The base class of all events on the event bus: something that happened, or a request.</summary>
public abstract class EventBase;
