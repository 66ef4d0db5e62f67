namespace Zephra.Core;

/// <summary>A data model of the players here that outlasts the program in a record on this machine.</summary>
public abstract class StoredDataModelBase(string theLocalStorageKey, byte version) : DataModelBase, IStorable
{
    private string Record => PlayPlace.Current.NameRecord(theLocalStorageKey);

    public abstract void FromBytes(ByteArray array);

    public abstract void ToBytes(ByteArray array);

    public virtual void Save() => StorageDataParserUtility.WriteData(Record, version, this);

    /// <summary>Deletes the record.</summary>
    public virtual void Reset() => Managers.LocalStorageManager.DeleteByDevice(Record);

    protected override void OnLoad()
    {
        if (PlayPlace.Current.HasEarlierPlayers)
            Managers.LocalStorageManager.RenameForDevice(theLocalStorageKey, Record);
        StorageDataParserUtility.LoadData(Record, version, this);
        Done();
    }

    /// <summary>For a record that cannot be read to its end, so that the next save does not destroy what it still holds.</summary>
    protected void SetRecordAside() => Managers.LocalStorageManager.SetAsideForDevice(Record);
}
