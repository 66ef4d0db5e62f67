namespace Zephra.Account;

/// <param name="Email">Empty where he has given none.</param>
public sealed record GetProfileDetailsEdgeResponse(string? Email);
