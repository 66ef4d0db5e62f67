using Engine.Tweens;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Lets an element of a screen float up and down, such as a witch on her broom.</summary>
public sealed class WitchHover : ZephraBehaviour
{
    private const float Height = 25f;
    private const float SecondsToRise = 4f;

    /// <summary>Id of the element.</summary>
    [Authored]
    private string UIGuid { get; set; } = "";

    protected override void OnStart()
    {
        base.OnStart();
        var screen = SceneObject.Get<UILoadable>()!;
        screen.Loaded += _ => Float();
        screen.Failed += static _ => Report.Error("The screen of the flying witch could not be loaded");
    }

    private void Float()
    {
        if (this.TryGetUIById<UIBase>(UIGuid, out var element))
            element.RectTransform.TweenAnchoredY(element.RectTransform.AnchoredPosition.Y + Height, SecondsToRise).SetEase(Ease.InOutQuad).SetLoops(-1, yoyo: true);
        else
            Report.Error("The screen has no witch that could fly");
    }
}
