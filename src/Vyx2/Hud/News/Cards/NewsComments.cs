/*
 * Connects the comments of VYX2Comments to the news item that a card currently shows. The card
 * calls SetEntity whenever it renders an item, and the overrides then read the stored item for the
 * analytics name, the preview text and the snapshot. Before the first call they cope with a
 * missing item.
 */
using Engine.Drawing;
using Vyx2.Analytics;
using Vyx2.Creations;
using Zephra.Creations;
using Zephra.Hud;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>The comments on a news item.</summary>
/// <param name="translate">Gives the text for a key of the news item.</param>
public sealed class NewsComments(ButtonUI commentsButton, RectTransform container, TextUI commentsCounterText, Func<string?, string> translate)
    : VYX2Comments(commentsButton.Button, container, commentsCounterText.Text)
{
    private NewsItem? item;

    protected override bool ShowCloseButton => false;

    protected override bool Slides => false;

    protected override string QuillfenEntityName => nameof(QuillfenFeatureName.news_center);

    protected override string? QuillfenEntitySub1 => item?.Name;

    public void SetEntity(NewsItem item)
    {
        // Stored before the base class is told, so that overrides called from there already see
        // the new item. The item must have an id.
        this.item = item;
        SetEntity(new CommentSubject(CommentEntityType.NEWS, item.Id!), initialCommentCount: -1);
    }

    /// <summary>
    /// Gives null for an item without a picture address, without asking the news service.
    /// </summary>
    protected override async Task<Texture?> GetSnapshot(CancellationToken token) =>
        item?.ImageUrl is { Length: > 0 } url ? await NewsService.GetNewsImage(url, token) : null;

    protected override string GetPreviewText() => translate(item?.Title);
}
