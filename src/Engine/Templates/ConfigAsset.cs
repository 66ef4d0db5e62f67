namespace Engine;

/// <summary>
/// Settings from a file, loaded once and shared by all users. Member initialisers give the
/// defaults. If code changes a loaded asset, all its users see the change.
/// </summary>
public abstract class ConfigAsset : EngineObject
{
    /// <summary>Called every time members have been read from JSON.</summary>
    protected internal virtual void OnRead()
    {
    }

    /// <summary>Called once, after the asset has been read and before anyone gets it.</summary>
    protected internal virtual void OnLoaded()
    {
    }

    protected override void Release()
    {
    }
}
