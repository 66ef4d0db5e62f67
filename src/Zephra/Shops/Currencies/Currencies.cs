namespace Zephra.Shops;

/// <summary>The two currencies that every player has, as wallets and prices name them.</summary>
public static class Currencies
{
    /// <summary>Glint coins.</summary>
    public const string Soft = "soft";

    /// <summary>Diamonds.</summary>
    public const string Hard = "hard";

    /// <summary>The style id of the currency's icon beside a price; null for any other currency.</summary>
    public static string? IconStyleOf(string? currency) => currency switch
    {
        Soft => "bd41ec04-ee3b-4abf-8332-1468d19192b3",
        Hard => "e67d61d0-9fc3-4edd-959d-07aee8e3b0c4",
        _ => null,
    };

    /// <summary>The style id of a button that pays with the currency; null for any other currency.</summary>
    public static string? BuyButtonStyleOf(string? currency) => currency switch
    {
        Soft => "247020dd-71fa-447e-8cb6-1a7a89e3b64a",
        Hard => "e7037350-7212-4e1a-ba26-497ee73cdf6c",
        _ => null,
    };
}
