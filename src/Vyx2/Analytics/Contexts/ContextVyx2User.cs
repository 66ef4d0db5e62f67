/*
 * Holds the values that QuillfenVYX2Setup.GenerateUserContextAsync fills in anew on each call,
 * with numbers already turned into text.
 */
using Zephra.Analytics;

namespace Vyx2.Analytics;

/// <summary>The player's progress: his level and balances, among other things.</summary>
[TypeName("vyx2_co")]
public sealed class ContextVyx2User : QuillfenBaseContext
{
    public string? Level { get; set; }

    public string? Gender { get; set; }

    public string? BuildVersion { get; set; }

    public string? GameVersion { get; set; }

    public string? AssetType { get; set; }

    /// <summary>
    /// Filled from the experience points, not from the wallet like the two balances below.
    /// </summary>
    public string? BalanceFame { get; set; }

    public string? BalanceDiamonds { get; set; }

    public string? BalanceGlintCoins { get; set; }
}
