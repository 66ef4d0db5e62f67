namespace Zephra.Shops;

/// <summary>The names under which wallets and prices know the two currencies that every player has.</summary>
public static class Currencies
{
    /// <summary>Glint coins.</summary>
    public const string Soft = "soft";

    /// <summary>Diamonds.</summary>
    public const string Hard = "hard";
}
