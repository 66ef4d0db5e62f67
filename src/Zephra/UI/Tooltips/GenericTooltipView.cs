using Engine.Text;
using Engine.Tweens;
using Engine.UI;
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>A tooltip with a header, a text and a link.</summary>
public sealed class GenericTooltipView : ViewModelView<GenericTooltipViewModel>, IBesideScreens
{
    private Tween? fadeTween;

    [Authored]
    private TemplateLocalize? Header { get; set; }

    [Authored]
    private TextGraphic? Body { get; set; }

    [Authored]
    private StatesButton? LinkButton { get; set; }

    [Authored]
    private TemplateLocalize? LinkText { get; set; }

    /// <summary>In seconds.</summary>
    [Authored]
    private float FadeDuration { get; set; } = 0.5f;

    /// <summary>While the tooltip is fading out, this does nothing: it closes at the end of the fade.</summary>
    public override void Close()
    {
        if (fadeTween is null)
            base.Close();
    }

    public void FadeAndClose()
    {
        fadeTween?.Kill();
        fadeTween = this.GetOrAdd<CanvasGroup>().TweenAlpha(0f, FadeDuration).OnComplete(() =>
        {
            fadeTween = null;
            Close();
        });
    }

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        if (LinkButton.IsAlive())
        {
            // The link reacts to the press, because the press deselects the input field, which may close the tooltip before the click.
            LinkButton.OnMouseDown.RemoveAll();
            LinkButton.OnMouseDown.Add(model.LinkAction);
        }

        Write(LinkText, model.LinkKey);
        LinkButton.OrNull()?.SceneObject.SetActive(!string.IsNullOrEmpty(model.LinkKey));
        Write(Header, model.HeaderKey);
        if (Body.IsAlive())
        {
            Body.SceneObject.SetActive(!string.IsNullOrEmpty(model.BodyKey));
            Body.Text = model.BodyKey ?? "";
        }

        if (model.SpawnOrigin.IsAlive())
            ToolTipPositioner.PositionView(Transform, RectTransform, model.SpawnOrigin, model.Direction, model.Padding);
    }

    protected override void Release()
    {
        LinkButton.OrNull()?.OnMouseDown.RemoveAll();
        fadeTween?.Kill();
        base.Release();
    }

    private static void Write(TemplateLocalize? label, string? key)
    {
        if (!label.IsAlive())
            return;

        label.SceneObject.SetActive(!string.IsNullOrEmpty(key));
        label.Key = key;
    }
}
