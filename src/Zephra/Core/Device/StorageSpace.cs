namespace Zephra.Core;

/// <summary>Checks whether the disk that holds the player's data has enough free space.</summary>
/// <param name="availableSpace">Returns the free space in bytes; null to ask the disk.</param>
public sealed class StorageSpace(Func<long>? availableSpace = null)
{
    private const long MINIMUM_STORAGE_SPACE_IN_BYTES = 100_000_000;

    private readonly Func<long> availableSpace = availableSpace ?? AskDisk;

    public bool HasMinimumSpace() => CanWrite(0);

    /// <summary>Whether the minimum of free space remains after writing a number of bytes.</summary>
    public bool CanWrite(long bytes) => availableSpace() - bytes > MINIMUM_STORAGE_SPACE_IN_BYTES;

    /// <summary>Creates the folder if necessary, because it does not exist yet at the first start.</summary>
    private static long AskDisk() => new DriveInfo(Directory.CreateDirectory(App.DataFolder.Root).FullName).AvailableFreeSpace;
}
