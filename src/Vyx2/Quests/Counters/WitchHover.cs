using Engine.Tweens;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Lets one element of a screen float up and down, as if by magic.</summary>
public sealed class WitchHover : ZephraBehaviour
{
    private const float Height = 25f;
    private const float SecondsToRise = 4f;

    /// <summary>The element's instance id.</summary>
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
