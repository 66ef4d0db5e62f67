using Engine.Text;

namespace Zephra.UI;

public sealed class TextStyler : BaseStyler<TextStyleData>
{
    /// <summary>The one beside the styler unless another is set.</summary>
    [Authored]
    private TextGraphic? Text { get; set; }

    protected override void ApplyStyleData(TextStyleData data) => StylerUtility.ApplyStyleToText(Text.OrNull() ?? SceneObject.Get<TextGraphic>(), data);
}
