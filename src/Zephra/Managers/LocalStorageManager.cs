/*
 * Stores each blob as a file of its own in the app's data folder, so the key "a" becomes
 * "global/a.bin".
 */
using Engine.Storage;

namespace Zephra.Core;

/// <summary>Keeps small binary blobs on this machine.</summary>
public sealed class LocalStorageManager
{
    public byte[]? LoadByDevice(string key)
    {
        var path = App.DataFolder.PathOf(DeviceFile(key));
        return File.Exists(path) ? File.ReadAllBytes(path) : null;
    }

    public void SaveForDevice(byte[]? data, string key)
    {
        // Null does not delete: an earlier record under the key stays.
        if (data is null)
            return;

        try
        {
            SafeFile.Write(App.DataFolder.PathOf(DeviceFile(key)), data);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Disk errors end here, so the caller is not told that saving failed.
            Log.Exception(e, $"The record {key} could not be stored");
        }
    }

    private static string DeviceFile(string key) => $"global/{key}.bin";
}
