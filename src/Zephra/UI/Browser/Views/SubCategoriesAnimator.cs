using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

/// <summary>
/// Scrolls a bar off the screen together with the list below it. The bar returns only after the list has been scrolled back
/// some way, not at the first twitch of a finger.
/// </summary>
public sealed class SubCategoriesAnimator : Component
{
    private const float HeightsBeforeReturn = 2f;

    private float position;
    private float controllerPosition;

    [Authored]
    private RectTransform Container { get; set; } = null!;

    /// <summary>The list whose scrolling moves the bar.</summary>
    [Authored]
    private ScrollView Controller { get; set; } = null!;

    public void Reset()
    {
        (position, controllerPosition) = (0f, 0f);
        Place(0f);
    }

    public void Hide() => Place(Container.Height);

    protected override void OnEnabled()
    {
        Reset();
        Controller.Moved.Add(UpdatePosition);
    }

    protected override void OnDisabled()
    {
        Reset();
        Controller.OrNull()?.Moved.Remove(UpdatePosition);
    }

    private void UpdatePosition(Vector2 normalized)
    {
        var scrolled = Controller.Content!.AnchoredPosition.Y;
        position = Math.Clamp(position + scrolled - controllerPosition, 0f, Container.Height * (1f + HeightsBeforeReturn));
        controllerPosition = scrolled;
        Place(Math.Min(position, Container.Height));
    }

    private void Place(float y)
    {
        if (Container.IsAlive())
            Container.AnchoredPosition = new Vector2(0f, y);
    }
}
