/*
 * Gives a text element its stored text, colors, alignment, font and background when the clip
 * begins; other elements are left alone.
 */
namespace Vyx2.Creations;

public sealed class TextElementTrack(TextElementTrackModel model) : StaticTrack<TextElementTrackModel>(model)
{
    public override void GoToStart()
    {
        if (Element is not UGCTextElement element)
            return;

        // The settings are spread over several properties, so the whole model is read.
        var text = GetTypedModel();
        element.SetColorIndeces(text.BackgroundColorIndex, text.MaterialOutlineColorIndex, text.MaterialUnderlayColorIndex);
        element.SetText(text.Text);
        element.ApplyAlignmentIndex(text.AlignmentIndex);
        element.ApplyFontAndMaterialIndex(text.FontIndex, text.MaterialIndex);
        element.ApplyBackgroundIndex(text.BackgroundIndex);
    }
}
