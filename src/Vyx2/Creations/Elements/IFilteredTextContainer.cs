namespace Vyx2.Creations;

/// <summary>An element whose text is sent through the text filter by the editors and then replaced by the filtered one.</summary>
public interface IFilteredTextContainer
{
    event Action<IFilteredTextContainer>? TextUpdated;

    void SetText(string? text);

    string GetText();
}
