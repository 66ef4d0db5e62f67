namespace Zephra.Analytics;

/// <summary>The other player whom a feature's use is about.</summary>
public sealed record ProfileInteractionData(string ProfileId, string? ProfileLevel);
