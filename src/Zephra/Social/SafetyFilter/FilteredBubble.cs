using Engine.UI;
using Zephra.Net;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Shows a player's text in a bubble. Filtered words are highlighted; a click on the bubble then explains why.</summary>
public sealed class FilteredBubble
{
    private readonly ButtonUI button;
    private FilteringInfo? filtered;

    /// <param name="author">Called only at the click, because the author's profile may load later than his text.</param>
    public FilteredBubble(ButtonUI button, Direction direction, Func<Profile?> author)
    {
        this.button = button;
        button.SceneObject.AddComponent<LayoutElement>().IgnoresLayout = true;
        button.Clicked += () =>
        {
            if (filtered is not null && author() is { } profile)
                EventBus.Instance.Publish(new FilteredWordsTooltipOpenEvent(direction, (RectTransform)button.Transform.Parent!, filtered, profile));
        };
    }

    public void Show(TextBubbleUI bubble, string? text, FilteringInfo? filtering)
    {
        filtered = filtering is { FilteredParts.Length: > 0 } ? filtering : null;
        button.Visible = bubble.Text.IsInteractable = filtered is not null;
        if (filtered is null)
        {
            bubble.SetText(text);
            return;
        }

        bubble.SetTextAndHighlightWords(text, filtered);
        button.Transform.SetParent(bubble.PaddingLayout.Transform, keepWorldPlacement: false);
        button.RectTransform.FitToParent();
    }
}
