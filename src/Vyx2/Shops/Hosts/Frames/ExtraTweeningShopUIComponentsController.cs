/*
 * Collects parts of the surrounding screen and moves them when the hosted shop starts to slide.
 * The parts come from either kind of layout controller on the same object, once its layout has
 * loaded. A TweenBegan event then builds a new sequence from them.
 */
using Engine.Tweens;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Moves additional parts of the screen, one after another, when a hosted shop slides.</summary>
public sealed class ExtraTweeningShopUIComponentsController : ZephraBehaviour
{
    private readonly List<TweeningObject> followers = [];
    private Sequence? sequence;

    public ExtraTweeningShopUIComponentsModel[] TweeningComponentModels { get; set; } = [];

    protected override void OnAwake()
    {
        this.Get<ShopWithLoadableLayoutController>()?.LayoutLoaded += Collect;
        if (this.Get<ShopLayoutController>() is { } frame)
            frame.OnLayoutLoaded += () => followers.AddRange(frame.ExtraTweeningObjects);
        this.Listen<ShopUIEvent>(HandleShopUIEvent);
    }

    protected override void OnDestroyed() => sequence?.Kill();

    private void Collect(UILoadable layout)
    {
        foreach (var model in TweeningComponentModels)
        {
            // A name that the layout does not contain is skipped.
            if (layout.GetComponentByName<UIBase>(model.UIComponentName) is { } element)
                followers.Add(new TweeningObject { RectTransform = element.RectTransform, Multiplier = model.Multiplier });
        }
    }

    private void HandleShopUIEvent(ShopUIEvent e)
    {
        // ShopUIEvent reaches listeners for other shops too, so only the controller on this object
        // counts.
        if (e.Type != ShopUIEvent.EventType.TweenBegan || e.GenericShopController != this.Get<GenericShopController>())
            return;

        // Stops the running movement first, since two sequences would move the same parts at once.
        sequence?.Kill();
        sequence = new Sequence();
        foreach (var follower in followers)
        {
            var part = follower.RectTransform;
            // The target is relative to where the part is now: a multiplier of 0.5 moves it half
            // of the shop's offset. Append puts the tweens in a row, so three parts take three
            // times SlideSeconds.
            sequence.Append(part.TweenAnchoredPosition(part.AnchoredPosition + (follower.Multiplier * e.Offset), ZephraShopHandler.SlideSeconds));
        }

        sequence.SetEase(Ease.InCubic);
    }
}
