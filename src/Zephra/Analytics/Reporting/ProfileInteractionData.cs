using Zephra.Social;

namespace Zephra.Analytics;

/// <summary>The other player whom a feature's use is about.</summary>
public sealed record ProfileInteractionData(Profile Profile, string? ProfileLevel);
