namespace Vyx2.Creations;

/// <summary>A track whose texts are also stored beside the document, where they can be moderated.</summary>
public interface ITextContainingTrackModel
{
    string?[] GetTexts();

    void SetTexts(string?[] texts);
}
