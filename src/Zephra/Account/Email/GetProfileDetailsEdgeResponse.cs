namespace Zephra.Account;

/// <param name="Email">The player's e-mail address; empty if he has not given one.</param>
public sealed record GetProfileDetailsEdgeResponse(string? Email);
