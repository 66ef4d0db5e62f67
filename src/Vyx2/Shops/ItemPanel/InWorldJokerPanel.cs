using Engine.Tweens;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The panel for the item that the player has selected in an editor.</summary>
public abstract class InWorldJokerPanel : UILoadable
{
    private const float BumpScale = 1.2f;
    private const float BumpSeconds = 0.1f;

    private Sequence? bump;

    public abstract void ShowUnownedItem(VYXItemRelation shopItem, bool doBumpAnimation);

    protected void DoBumpAnimation()
    {
        bump?.Kill();
        bump = new Sequence();
        bump.Append(Transform.TweenScale(BumpScale, BumpSeconds));
        bump.Append(Transform.TweenScale(1f, BumpSeconds));
    }
}
