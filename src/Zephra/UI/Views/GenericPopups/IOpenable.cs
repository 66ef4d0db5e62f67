namespace Zephra.UI;

/// <summary>Something that can be opened on a UI layer.</summary>
public interface IOpenable
{
    Task Open(string layer, PersistentState persistent, CancellationToken ct);

    void Close();
}
