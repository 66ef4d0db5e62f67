namespace Zephra.Core;

/// <summary>Something that happened, or that a screen asks for, on its way through the event bus.</summary>
public abstract class EventBase;
