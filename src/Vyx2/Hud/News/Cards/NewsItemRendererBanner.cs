/*
 * Draws the low card for items of the type BANNER. The base class drives it: it clears the
 * picture, sets the texts, and calls OnImageLoaded again when the picture is there. CalculateSpace
 * works out the card's size for the width of the panel.
 */
using System.Numerics;
using Engine.Drawing;
using Zephra.Hud;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>A low card that shows only a strip of the item's picture.</summary>
public sealed class NewsItemRendererBanner : NewsRendererBase
{
    /// <summary>
    /// Not to be confused with the card for the type NEWS, which uses news_renderer_weekly_theme.
    /// </summary>
    public const string RESOURCE_ID = "news_renderer_news";

    private const string HeaderBubble = "65491da2-1a61-428f-924b-32c0e61927d9";
    private const string BodyBubble = "fd17b2e0-a6e9-4845-b8e2-7be74023af91";
    private const string Words = "0d51e120-bd27-4b97-bb40-8d7f439035a5";
    private const string Image = "0955c703-66d6-4e0e-b19d-31a84c02d7f8";

    private TextBubbleUI Header => Part<TextBubbleUI>(HeaderBubble);

    private TextBubbleUI Body => Part<TextBubbleUI>(BodyBubble);

    public override string GetResourceId() => RESOURCE_ID;

    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel)
    {
        var container = Part<ContainerUI>(Words);
        // The container is stretched, so its size delta is the negative of its margins: a delta of
        // -20 means margins of 20.
        var (column, margins) = (container.ZepGroup!, -container.RectTransform.SizeDelta);
        var width = panel.Width - margins.X - column.Padding.Along(0);
        // The picture adds no height. Bubbles of 40 and 60, spacing 8, vertical padding 12 and
        // margins of 10 give 130.
        return new Vector2(panel.Width, GetTextBubbleHeight(Header, width) + GetTextBubbleHeight(Body, width) + column.Spacing + column.Padding.Along(1) + margins.Y);
    }

    protected override void LoadTexts(NewsItem item)
    {
        Header.SetValueOverride(Translate(item.Title));
        Body.SetValueOverride(Translate(item.Text));
    }

    protected override void OnImageLoaded(Texture? texture)
    {
        var image = Part<ImageUI>(Image);
        image.Image.Sprite = texture is null ? null : new Sprite(texture);
        // Hidden while there is no picture, which includes the time it takes to load.
        image.Visible = texture is not null;
    }
}
