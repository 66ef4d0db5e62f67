using Engine.Text;
using Engine.Tweens;

namespace Zephra.UI;

/// <summary>Types out the text that the element shows. The duration depends on the length of the text.</summary>
internal sealed class TextTweenModel : TweenModel
{
    private const float CharactersPerSecond = 75f;

    internal override Tween? Start(TweenTarget target)
    {
        if (target.SceneObject.GetInChildren<TextGraphic>(includeInactive: true) is not { } graphic)
            return null;

        var text = graphic.Text;
        return graphic.TweenText(text, text.Length / CharactersPerSecond).From("");
    }
}
