namespace Zephra.Core;

/// <summary>Stores models on this machine, each behind the version of its record.</summary>
public static class StorageDataParserUtility
{
    public static void WriteData<T>(string storageKey, uint version, T data)
        where T : IStorable
    {
        using var record = new ByteArray(Endianness.LittleEndian);
        record.WriteUnsignedInt(version);
        data.ToBytes(record);
        Managers.LocalStorageManager.SaveForDevice(record.ToArray(), storageKey);
    }

    /// <summary>Fills the model from its record; without a whole one it keeps what it holds.</summary>
    public static void LoadData<T>(string storageKey, uint version, T data)
        where T : IStorable
    {
        // A record that was cut off before its version ended counts as none.
        if (Managers.LocalStorageManager.LoadByDevice(storageKey) is not { Length: >= sizeof(uint) } bytes)
            return;

        using var record = new ByteArray(bytes, Endianness.LittleEndian);
        var saved = record.ReadUnsignedInt();
        if (saved < version)
            Log.Info($"Currently saved StoredDataModel version for {storageKey} is ({saved}). Expected version: {version}.\nNew functionality will be set to defaults.");
        data.FromBytes(record);
    }
}
