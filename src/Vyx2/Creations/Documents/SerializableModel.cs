using System.Runtime.Serialization;

namespace Vyx2.Creations;

/// <summary>An object that is stored with the version of its format, and converted to the latest version after reading.</summary>
public abstract class SerializableModel
{
    /// <summary>The version of the format; 0 until the object has been written or read.</summary>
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
