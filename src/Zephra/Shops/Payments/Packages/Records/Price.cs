namespace Zephra.Shops;

public readonly record struct Price(decimal Amount, string? Currency, string? Formatted)
{
    /// <summary>The whole units of the amount.</summary>
    public int Value => (int)Amount;
}
