namespace Zephra.Assets;

public enum AssetLoaderStatus
{
    /// <summary>The load has not ended yet.</summary>
    None = 0,
    Succeeded = 1,
    Failed = 2,
}
