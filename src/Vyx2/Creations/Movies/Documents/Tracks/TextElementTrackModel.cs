/*
 * Keeps the text and style of a text element for one clip. TakeFrom copies them from the element's
 * model and ShowStartIn writes them back, so a new style field must be added to both. GetTexts and
 * SetTexts pass only the text, which MovieModel collects and restores.
 */
namespace Vyx2.Creations;

/// <summary>The text of an element and its style, which stay the same during a whole clip.</summary>
public sealed class TextElementTrackModel : TrackModel, ITextContainingTrackModel
{
    public string? Text;
    public int AlignmentIndex;
    public int FontIndex;
    public int MaterialIndex;
    public int MaterialOutlineColorIndex;
    public int MaterialUnderlayColorIndex;
    public int BackgroundIndex;
    public int BackgroundColorIndex;

    public string?[] GetTexts() => [Text];

    /// <summary>
    /// The array must have at least one entry. MovieModel.PutTextsBack ensures this with
    /// DefaultIfEmpty, so a track without a stored index gets null as its text.
    /// </summary>
    public void SetTexts(string?[] texts) => Text = texts[0];

    public void TakeFrom(UGCTextModel text)
    {
        Text = text.Text;
        AlignmentIndex = text.AlignmentIndex;
        FontIndex = text.FontIndex;
        MaterialIndex = text.MaterialIndex;
        (MaterialOutlineColorIndex, MaterialUnderlayColorIndex) = (text.MaterialOutlineColorIndex, text.MaterialUnderlayColorIndex);
        (BackgroundIndex, BackgroundColorIndex) = (text.BackgroundIndex, text.BackgroundColorIndex);
    }

    public override void ShowStartIn(UGCElementModel element)
    {
        if (element is not UGCTextModel text)
            return;

        text.Text = Text;
        text.AlignmentIndex = AlignmentIndex;
        text.FontIndex = FontIndex;
        text.MaterialIndex = MaterialIndex;
        (text.MaterialOutlineColorIndex, text.MaterialUnderlayColorIndex) = (MaterialOutlineColorIndex, MaterialUnderlayColorIndex);
        (text.BackgroundIndex, text.BackgroundColorIndex) = (BackgroundIndex, BackgroundColorIndex);
    }
}
