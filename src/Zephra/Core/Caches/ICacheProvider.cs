namespace Zephra.Core;

public interface ICacheProvider
{
    /// <summary>Lives as long as the program; logging out clears it.</summary>
    ICache SessionCache { get; }
}
