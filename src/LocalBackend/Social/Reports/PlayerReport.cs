namespace LocalBackend.Social;

/// <summary>What one player has said about another, or about a creation of his.</summary>
public sealed record PlayerReport(string Reporter, string Reported, string Reason, string Explanation = "", string ContentId = "", string ContentTitle = "");
