namespace Zephra.Rewards;

/// <param name="Success">Whether the player has got what the code stands for.</param>
/// <param name="Error">The service's name for the reason if not; null if it gives none.</param>
public sealed record RedeemCodeResult(bool Success, string? Error);
