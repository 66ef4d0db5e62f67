namespace Zephra.Core;

/// <summary>A data model that is saved in a record on this machine, separately for each <see cref="PlayPlace"/>.</summary>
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

    /// <summary>Call it if a record cannot be read completely, so that the next save does not overwrite what it still contains.</summary>
    protected void SetRecordAside() => Managers.LocalStorageManager.SetAsideForDevice(Record);
}
