namespace Vyx2.Creations;

/// <summary>An element whose text the editors send through the text filter and then put back.</summary>
public interface IFilteredTextContainer
{
    event Action<IFilteredTextContainer>? TextUpdated;

    void SetText(string? text);

    string GetText();
}
