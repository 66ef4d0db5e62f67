/*
 * Draws the tall card for items of the type NEWS, with picture, header and body in one column. The
 * base class sets the texts and passes the picture on when it has loaded. CalculateSpace reserves
 * the picture's full height from the start, so the card need not grow when the picture arrives.
 */
using System.Numerics;
using Engine.Drawing;
using Zephra.Hud;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>A card with the whole picture above the text.</summary>
public sealed class NewsItemRendererNews : NewsRendererBase
{
    public const string RESOURCE_ID = "news_renderer_weekly_theme";

    /// <summary>
    /// Only the ratio of these two counts, since the picture is scaled to the panel's width.
    /// </summary>
    private const float ImageWidth = 960f;
    private const float ImageHeight = 540f;

    private const string HeaderText = "f2bbbd7b-e74b-4a62-af46-68f704d9e67f";
    private const string BodyBubble = "597038da-211f-4817-b466-78afd818b553";
    private const string Column = "ab16bdd9-0f7f-4c7f-8a6a-9bf6bd5f825a";
    private const string Image = "b615ad83-e7aa-4091-a500-97ce98bd428a";

    private TextUI Header => Part<TextUI>(HeaderText);

    private TextBubbleUI Body => Part<TextBubbleUI>(BodyBubble);

    public override string GetResourceId() => RESOURCE_ID;

    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel)
    {
        var column = Part(Column).ZepGroup!;
        // The header counts with its present height, whereas the body is measured for the width
        // left inside the padding.
        var words = Header.RectTransform.Height + GetTextBubbleHeight(Body, panel.Width - column.Padding.Along(0));
        // A panel 480 wide gives a picture 480 / 960 * 540 = 270 high. Three elements in the
        // column have two gaps, hence twice the spacing.
        return new Vector2(panel.Width, words + panel.Width / ImageWidth * ImageHeight + 2f * column.Spacing + column.Padding.Along(1));
    }

    protected override void LoadTexts(NewsItem item)
    {
        Header.SetValueOverride(Translate(item.Title));
        Body.SetValueOverride(Translate(item.Text));
    }

    protected override void OnImageLoaded(Texture? texture)
    {
        var image = Part<ImageRawUI>(Image);
        image.SetTexture(texture);
        image.Visible = texture is not null;
    }
}
