namespace Engine;

/// <summary>
/// Settings in a file, loaded once and shared by all who ask for them. Defaults are the initialisers of the members;
/// code may write into a loaded asset, and everyone sees it.
/// </summary>
public abstract class ConfigAsset : EngineObject
{
    /// <summary>Called each time when members have been read from a text.</summary>
    protected internal virtual void OnRead()
    {
    }

    /// <summary>Called once, when the asset has been read and before anyone gets it.</summary>
    protected internal virtual void OnLoaded()
    {
    }

    protected override void Release()
    {
    }
}
