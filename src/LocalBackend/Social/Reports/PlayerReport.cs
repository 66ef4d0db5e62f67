namespace LocalBackend.Social;

/// <summary>A player's report about another player, or about one of that player's creations.</summary>
public sealed record PlayerReport(string Reporter, string Reported, string Reason, string Explanation = "", string ContentId = "", string ContentTitle = "");
