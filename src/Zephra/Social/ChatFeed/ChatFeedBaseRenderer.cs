/*
 * Makes a chat row as wide as its panel and as high as the subclass's GetHeight says for that
 * width.
 */
using System.Numerics;
using Zephra.UI;

namespace Zephra.Social;

public abstract class ChatFeedBaseRenderer : ItemListRendererBase
{
    protected const string AuthorName = "6e387a9f-07a5-461d-9866-993d0b0d54a7";
    protected const string Face = "7b50b8b2-5de0-4eff-9fe7-84633717d58a";
    protected const string MemberBadge = "ab400ec3-8e57-4a27-a8e3-de39d6c9ab7d";

    public abstract float GetHeight(float maxWidth);

    /// <summary>
    /// The assignment resizes the row itself, so asking for its space has a side effect.
    /// </summary>
    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => RectTransform.SizeDelta = new Vector2(panel.Width, GetHeight(panel.Width));
}
