namespace Zephra.Rewards;

/// <param name="Success">Whether the player has got it.</param>
/// <param name="Error">Why not, in the service's words; null where it says nothing.</param>
public sealed record RedeemCodeResult(bool Success, string? Error);
