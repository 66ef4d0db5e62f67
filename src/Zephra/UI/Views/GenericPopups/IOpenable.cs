namespace Zephra.UI;

/// <summary>Something that opens on a layer of the screen.</summary>
public interface IOpenable
{
    Task Open(string layer, PersistentState persistent, CancellationToken ct);

    void Close();
}
