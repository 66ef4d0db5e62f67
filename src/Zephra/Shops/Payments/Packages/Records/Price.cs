namespace Zephra.Shops;

public readonly record struct Price(decimal Amount, string? Currency, string? Formatted)
{
    /// <summary>The amount without its fraction.</summary>
    public int Value => (int)Amount;
}
