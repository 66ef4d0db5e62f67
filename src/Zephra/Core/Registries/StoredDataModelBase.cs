namespace Zephra.Core;

/// <summary>A data model that outlasts the program in a record on this machine.</summary>
public abstract class StoredDataModelBase(string theLocalStorageKey, byte version) : DataModelBase, IStorable
{
    public abstract void FromBytes(ByteArray array);

    public abstract void ToBytes(ByteArray array);

    public virtual void Save() => StorageDataParserUtility.WriteData(theLocalStorageKey, version, this);

    /// <summary>Deletes the record.</summary>
    public virtual void Reset() => Managers.LocalStorageManager.DeleteByDevice(theLocalStorageKey);

    protected override void OnLoad()
    {
        StorageDataParserUtility.LoadData(theLocalStorageKey, version, this);
        Done();
    }

    /// <summary>For a record that cannot be read to its end, so that the next save does not destroy what it still holds.</summary>
    protected void SetRecordAside() => Managers.LocalStorageManager.SetAsideForDevice(theLocalStorageKey);
}
