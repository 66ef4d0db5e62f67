namespace Zephra.Net;

/// <summary>The player is connected again, and the notices of the time between are lost.</summary>
public sealed class NewsMissedEvent : EventBase;
