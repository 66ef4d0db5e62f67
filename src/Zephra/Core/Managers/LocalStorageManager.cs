using Engine.Storage;
using Zephra.Assets;

namespace Zephra.Core;

/// <summary>Stores small binary records on this machine: for a profile, for a login, or for everyone who plays here.</summary>
public sealed class LocalStorageManager
{
    /// <summary>What Linux says, and Windows in its two ways.</summary>
    private static readonly int[] DiskIsFull = [28, 39, 112];

    public void SaveForProfile(byte[]? data, string key, string? profileId) => SaveToPath(data, GetPathByProfile(profileId, key));

    public void SaveForLogin(byte[]? data, string key, string? loginId) => SaveToPath(data, GetPathByLogin(loginId, key));

    public void SaveForDevice(byte[]? data, string key) => SaveToPath(data, GetPathByDevice(key));

    /// <summary>Returns the record, or null if there is none.</summary>
    public byte[]? LoadByProfile(string? profileId, string key)
    {
        // Earlier versions kept the records of all places together.
        var path = GetPathByProfile(profileId, key);
        Rename(App.DataFolder.PathOf($"profiles/{NameOf(profileId)}/{key}.bin"), path);
        return LoadFromPath(path);
    }

    /// <summary>Returns the record, or null if there is none.</summary>
    public byte[]? LoadByLogin(string? loginId, string key) => LoadFromPath(GetPathByLogin(loginId, key));

    /// <summary>Returns the record, or null if there is none.</summary>
    public byte[]? LoadByDevice(string key) => LoadFromPath(GetPathByDevice(key));

    public void DeleteByProfile(string? profileId, string key) => DeleteFromPath(GetPathByProfile(profileId, key));

    /// <summary>Deletes all that is kept for a profile, such as unfinished work.</summary>
    public void ForgetProfile(string profileId)
    {
        var folder = App.DataFolder.PathOf(FolderOf(profileId));
        if (Directory.Exists(folder))
            Try(folder, () => Directory.Delete(folder, recursive: true));
    }

    public void DeleteByLogin(string? loginId, string key) => DeleteFromPath(GetPathByLogin(loginId, key));

    public void DeleteByDevice(string key) => DeleteFromPath(GetPathByDevice(key));

    public string GetPathByProfile(string? profileId, string key) => App.DataFolder.PathOf($"{FolderOf(profileId)}/{key}.bin");

    public string GetPathByLogin(string? loginId, string key) => App.DataFolder.PathOf($"login/{NameOf(loginId)}/{key}.bin");

    public string GetPathByDevice(string key) => App.DataFolder.PathOf($"global/{key}.bin");

    /// <summary>Renames a record, unless the new name is already taken.</summary>
    public void RenameForDevice(string key, string newKey) => Rename(GetPathByDevice(key), GetPathByDevice(newKey));

    /// <summary>Renames the file of a damaged record, so that it is no longer read but can still be examined.</summary>
    public void SetAsideForDevice(string key)
    {
        var path = GetPathByDevice(key);
        Try(path, () => File.Move(path, path + ".damaged", overwrite: true));
    }

    /// <summary>Each <see cref="PlayPlace"/> has a folder of its own: a backend chooses the ids of its players, and could take those of another one.</summary>
    private static string FolderOf(string? profileId) => $"{PlayPlace.Current.NameRecord("profiles")}/{NameOf(profileId)}";

    private static void Rename(string path, string newPath)
    {
        if (!File.Exists(path) || File.Exists(newPath))
            return;

        Try(path, () =>
        {
            Directory.CreateDirectory(Path.GetDirectoryName(newPath)!);
            File.Move(path, newPath);
        });
    }

    /// <summary>Checks an id before it names a folder. Ids come from outside, and one with a slash could lead into another folder.</summary>
    private static string NameOf(string? id) =>
        id is not null && id.Trim(' ', '.').Length > 0 && id.IndexOfAny(['/', '\\']) < 0
            ? id
            : throw new ArgumentException($"\"{id}\" names no folder.", nameof(id));

    private static void SaveToPath(byte[]? data, string path)
    {
        if (data is null || Try(path, Write) is not IOException { HResult: var reason } || !DiskIsFull.Contains(reason & 0xFFFF))
            return;

        // They can be downloaded again, unlike what the player has made.
        TextureCache.Clear();
        if (Try(path, Write) is not null)
            EventBus.Instance.Publish(new DiskFullEvent());

        void Write() => SafeFile.Write(path, data);
    }

    private static byte[]? LoadFromPath(string path)
    {
        byte[]? data = null;
        if (File.Exists(path))
            Try(path, () => data = File.ReadAllBytes(path));
        return data;
    }

    private static void DeleteFromPath(string path)
    {
        if (File.Exists(path))
            Try(path, () => File.Delete(path));
    }

    /// <summary>Accesses a file. A failure, such as a full or locked disk, is logged and does not end the game.</summary>
    private static Exception? Try(string path, Action access)
    {
        try
        {
            access();
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception(e, $"{path} is out of reach");
            return e;
        }
    }
}
