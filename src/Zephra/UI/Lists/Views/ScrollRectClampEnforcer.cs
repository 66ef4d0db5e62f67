using Engine.UI;

namespace Zephra.UI;

/// <summary>Lets content stop at its end where people do not scroll with their fingers.</summary>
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
