namespace Zephra.Core;

public interface ICacheProvider
{
    /// <summary>A cache that exists as long as the program and is cleared when the player logs out.</summary>
    ICache SessionCache { get; }
}
