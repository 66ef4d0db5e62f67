using Engine.Drawing;
using Engine.UI;
using Vyx2.Assets;
using Zephra.Hud;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>A card with the picture and the words of a news item; a click follows its link.</summary>
public abstract class NewsRendererBase : ItemListRendererBase, IClickHandler, IPressHandler
{
    private CancellationTokenSource? imageCancellationTokenSource;
    private Texture? picture;
    private NewsComments? comments;

    public override void RenderModel()
    {
        if (Model is not NewsItem item)
            return;

        comments?.SetEntity(item);
        GetComponentByName<UIBase>("Leads on")?.Visible = NewsLinks.DestinationOf(item) is not null;
        LoadImage(item.ImageUrl).Detach("Could not load news image");
        LoadTexts(item);
    }

    public override void Reset()
    {
        DropImage();
        base.Reset();
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (Model is NewsItem item)
            NewsLinks.Follow(item);
    }

    /// <summary>A click goes to whoever took the press, which would be the list.</summary>
    public void OnPointerDown(PointerEvent e)
    {
    }

    public void OnPointerUp(PointerEvent e)
    {
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        if (GetComponentByName<ButtonUI>("Comments Button") is { } button && this.GetInParents<NewsCenterPanel>() is { } panel)
            comments = new NewsComments(button, panel.RectTransform, GetComponentByName<TextUI>("Comments Counter Text")!, Translate);
    }

    protected override void OnDisposed()
    {
        comments?.Dispose();
        base.OnDisposed();
    }

    /// <param name="texture">None while there is no picture.</param>
    protected abstract void OnImageLoaded(Texture? texture);

    protected abstract void LoadTexts(NewsItem item);

    /// <summary>For a bubble that is stretched over that width.</summary>
    protected static float GetTextBubbleHeight(TextBubbleUI bubble, float width) => bubble.GetHeight(width + bubble.RectTransform.SizeDelta.X);

    /// <summary>The words of the item in the player's language; empty for a key that has none.</summary>
    protected static string Translate(string? key) =>
        ServiceLocator.GetInstance<IVYX2OnDemandLocalizationManager>().TryGetValue(VYX2LocalizationSource.Marketing, key ?? "", out var text)
            || Managers.LocalizationManager.TryTranslate(key ?? "", out text)
            ? EmojiSymbolTranslator.Instance.TranslateEmojiFromSentence(text)
            : "";

    private async Task LoadImage(string? imageUrl)
    {
        DropImage();
        OnImageLoaded(null);
        if (string.IsNullOrEmpty(imageUrl))
            return;

        imageCancellationTokenSource = new CancellationTokenSource();
        picture = await NewsService.GetNewsImage(imageUrl, imageCancellationTokenSource.Token);
        OnImageLoaded(picture);
    }

    private void DropImage()
    {
        imageCancellationTokenSource?.Cancel();
        imageCancellationTokenSource?.Dispose();
        picture?.DestroyNow();
        (imageCancellationTokenSource, picture) = (null, null);
    }
}
