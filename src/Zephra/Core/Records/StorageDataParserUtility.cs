namespace Zephra.Core;

/// <summary>Saves and loads models on this machine. Each record begins with its version.</summary>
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

    /// <summary>Loads a model from its record. If there is no usable record, the model keeps its values.</summary>
    public static void LoadData<T>(string storageKey, uint version, T data)
        where T : IStorable
    {
        // A record that is too short for its own version counts as missing.
        if (Managers.LocalStorageManager.LoadByDevice(storageKey) is not { Length: >= sizeof(uint) } bytes)
            return;

        using var record = new ByteArray(bytes, Endianness.LittleEndian);
        var saved = record.ReadUnsignedInt();
        if (saved < version)
            Log.Info($"Currently saved StoredDataModel version for {storageKey} is ({saved}). Expected version: {version}.\nNew functionality will be set to defaults.");
        data.FromBytes(record);
    }
}
