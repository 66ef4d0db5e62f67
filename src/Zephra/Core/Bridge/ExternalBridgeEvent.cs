namespace Zephra.Core;

/// <param name="EventData">Any text; only the receiver knows its format.</param>
public sealed record ExternalBridgeEvent(string? EventName, string? EventData);
