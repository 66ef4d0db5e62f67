namespace Zephra.Core;

/// <summary>Whether the disk that holds the player's data has room for more.</summary>
/// <param name="availableSpace">The free bytes now; null to ask the disk.</param>
public sealed class StorageSpace(Func<long>? availableSpace = null)
{
    private const long MINIMUM_STORAGE_SPACE_IN_BYTES = 100_000_000;

    private readonly Func<long> availableSpace = availableSpace ?? AskDisk;

    public bool HasMinimumSpace() => CanWrite(0);

    /// <summary>Whether the minimum stays free after writing this much.</summary>
    public bool CanWrite(long bytes) => availableSpace() - bytes > MINIMUM_STORAGE_SPACE_IN_BYTES;

    /// <summary>At the first start the folder is not there yet.</summary>
    private static long AskDisk() => new DriveInfo(Directory.CreateDirectory(App.DataFolder.Root).FullName).AvailableFreeSpace;
}
