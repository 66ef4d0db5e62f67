namespace Zephra.Assets;

public enum AssetLoaderStatus
{
    /// <summary>Not ended yet.</summary>
    None = 0,
    Succeeded = 1,
    Failed = 2,
}
