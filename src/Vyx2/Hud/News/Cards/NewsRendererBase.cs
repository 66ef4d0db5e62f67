using Engine.Drawing;
using Engine.UI;
using Vyx2.Assets;
using Zephra.Hud;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>A card with the picture and the texts of a news item. A click opens the place to which the item leads.</summary>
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

    /// <summary>Does nothing but is needed: a click goes to the object that received the press, which would otherwise be the list.</summary>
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

    /// <param name="texture">Null while there is no picture.</param>
    protected abstract void OnImageLoaded(Texture? texture);

    protected abstract void LoadTexts(NewsItem item);

    /// <summary>Gives the height of a bubble that is stretched to a container of this width.</summary>
    protected static float GetTextBubbleHeight(TextBubbleUI bubble, float width) => bubble.GetHeight(width + bubble.RectTransform.SizeDelta.X);

    /// <summary>Gives a text of the item in the player's language, or an empty text if the key has none.</summary>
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
