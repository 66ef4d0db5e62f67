namespace Zephra.UI;

/// <summary>The reason for a failure that an event reports.</summary>
public sealed record ErrorMessage(string? Message);
