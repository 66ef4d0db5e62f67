using Engine.Tweens;

namespace Zephra.UI;

/// <summary>The movements that layouts refer to by name.</summary>
public sealed class TweenManager
{
    public void Initialize()
    {
    }

    public void RefreshData()
    {
    }

    /// <summary>Plays what the element does when it enters a state; without a movement the call completes at once and gives null.</summary>
    public Tween? ApplyTransition(UIBase element, string transitionId, Action<UIBase>? onComplete = null)
    {
        onComplete?.Invoke(element);
        return null;
    }
}
