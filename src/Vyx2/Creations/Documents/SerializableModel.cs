using System.Runtime.Serialization;

namespace Vyx2.Creations;

/// <summary>Something that is stored with the version of its layout, and brought up to date when it has been read.</summary>
public abstract class SerializableModel
{
    /// <summary>0 until the object has been written or read.</summary>
    public int Version;

    public virtual void ManageVersioning(int version)
    {
    }

    public abstract int GetLatestVersion();

    public void SetVersionToLatest() => Version = GetLatestVersion();

    [OnSerializing]
    private void OnSerializing(StreamingContext context) => SetVersionToLatest();

    [OnDeserialized]
    private void OnDeserialized(StreamingContext context) => ManageVersioning(Version);
}
