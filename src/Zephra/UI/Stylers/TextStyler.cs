using Engine.Text;

namespace Zephra.UI;

public sealed class TextStyler : BaseStyler<TextStyleData>
{
    /// <summary>The text to style; by default the one on the same object.</summary>
    [Authored]
    private TextGraphic? Text { get; set; }

    protected override void ApplyStyleData(TextStyleData data) => StylerUtility.ApplyStyleToText(Text.OrNull() ?? SceneObject.Get<TextGraphic>(), data);
}
