namespace Zephra.UI;

/// <summary>Why something that an event tells of has failed.</summary>
public sealed record ErrorMessage(string? Message);
