using System.Numerics;
using Zephra.UI;

namespace Zephra.Social;

public abstract class ChatFeedBaseRenderer : ItemListRendererBase
{
    public abstract float GetHeight(float maxWidth);

    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => RectTransform.SizeDelta = new Vector2(panel.Width, GetHeight(panel.Width));
}
