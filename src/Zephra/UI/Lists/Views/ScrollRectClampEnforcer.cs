using Engine.UI;

namespace Zephra.UI;

/// <summary>On desktop computers, stops the content of a scroll view at its ends.</summary>
public sealed class ScrollRectClampEnforcer : Component
{
    protected override void OnCreated()
    {
        if (!VariantHelper.IsDesktop)
            return;

        if (this.Get<ScrollView>() is { } scrollView)
            scrollView.Movement = ScrollMovement.Clamped;
    }
}
