using System.Numerics;

namespace Vyx2.Creations;

public partial class ArtBookEditor
{
    /// <summary>Cancels the loading of a background when the player chooses another one.</summary>
    private CancellationTokenSource? backgroundCancellationTokenSource;

    public virtual bool CanAddElement(UGCElementModel elementModel) => elementModel is AvatarElementModel
        ? AvatarCount < ArtbookConfig.MaxAvatars
        : memoryUsageCalculator.CanAddElement(elementModel);

    /// <summary>Remembers the page that is shown now. What is returned shows it again, and gives false if it has been deleted.</summary>
    public virtual Func<bool> RememberPage() => static () => true;

    public override async Task<UGCElement?> AddElement(UGCElementModel model, Action<UGCElement>? shape = null)
    {
        if (await LoadForThisPage(model, EditorToken) is not { } element)
            return null;

        memoryUsageCalculator.ElementAdded(model);
        AddElementInFront(element, shape);
        FollowText(element);
        if (element is AvatarElement)
            AvatarCount++;
        return element;
    }

    public virtual async Task<UGCElement?> AddBackground(UGCElementModel model)
    {
        using var operation = CreateNewLinkedBackgroundCancellationTokenSource();
        model.Static = true;
        if (await LoadForThisPage(model, operation.Token) is not { } element)
            return null;

        CoverPage(element, model);
        if (BackgroundElement is { } former)
        {
            model.OwnBefore = former.GetModel() is { ItemRelation: { } item } tried && !item.IsOwnedOrFree() ? tried.OwnBefore : former.GetModel();
            DeleteElement(former);
        }

        Manipulator.AddBackgroundElement(element);
        return BackgroundElement = element;
    }

    public virtual async Task<MusicElement?> AddMusic(MusicElementModel model, CancellationToken token)
    {
        StopPreview();
        if (await LoadForThisPage(model, token) is not MusicElement element)
            return null;

        element.Active = true;
        if (MusicElement is { } former)
            DeleteElement(former);
        return MusicElement = element;
    }

    public virtual async Task<EffectElement?> AddEffect(EffectElementModel model, CancellationToken token)
    {
        if (await LoadForThisPage(model, token) is not EffectElement element)
            return null;

        memoryUsageCalculator.ElementAdded(model);
        var depth = GetEffectElementDepth();
        if (EffectElement is { } former)
            DeleteElement(former);
        Manipulator.AlignElementToCameraRotation(element);
        Manipulator.AddElement(element, depth);
        return EffectElement = element;
    }

    public override void DeleteElement(UGCElement element)
    {
        if (element is IUGCDeletable deletable && !deletable.CanDelete())
            return;

        if (element is IFilteredTextContainer text)
            text.TextUpdated -= FilterText;
        if (element == MusicElement)
            MusicElement = null;
        if (element == BackgroundElement)
            BackgroundElement = null;
        if (element == EffectElement)
            EffectElement = null;
        if (element is AvatarElement)
            AvatarCount--;
        if (element.GetModel() is { } model)
            memoryUsageCalculator.ElementRemoved(model);

        Viewer.RemoveElement(element);
        ClearUGCSelection();
        Manipulator.RemoveElement(element);
        element.Active = false;
        TellShopOfDeletion(element);
    }

    /// <summary>Removes an element that the player does not own. In the place of a background, his own from before lies there again, or a white one.</summary>
    public void Withdraw(UGCElement element)
    {
        var (isBackground, own) = (element == BackgroundElement, element.GetModel()?.OwnBefore);
        DeleteElement(element);
        if (isBackground)
            LayBackground(own).Detach("A page has no background");
    }

    public virtual void FlipSelected() => Manipulator.Flip();

    public virtual void FlipBackground()
    {
        if (BackgroundElement is { } background)
            Manipulator.Flip(background);
    }

    public virtual void CycleSelectedEffectIntensity() => Manipulator.CycleEffectIntensity();

    public virtual void FitByWidth(UGCElement element, float size)
    {
        var own = element.GetLocalSize();
        element.ScaleToSize(new Vector3(size, own.Y * size / own.X, own.Z));
    }

    public virtual void FitByHeight(UGCElement element, float size)
    {
        var own = element.GetLocalSize();
        element.ScaleToSize(new Vector3(own.X * size / own.Y, size, own.Z));
    }

    /// <summary>The effect's place in the order of elements, where 0 is in front of all others.</summary>
    protected virtual int GetEffectElementDepth() => EffectElement is { } effect ? Math.Max(0, Manipulator.GetElementDepth(effect)) : 0;

    /// <summary>Creates a background that covers the page. The caller still has to put it behind the other elements.</summary>
    protected async Task<UGCElement?> CreateBackground(UGCElementModel model, CancellationToken token)
    {
        model.Static = true;
        if (await Viewer.CreateWholeElement(model, token) is not { } element)
            return null;

        CoverPage(element, model);
        return element;
    }

    /// <summary>Cancels the background that is still loading, and returns the token source for the next one.</summary>
    protected CancellationTokenSource CreateNewLinkedBackgroundCancellationTokenSource()
    {
        backgroundCancellationTokenSource?.Cancel();
        backgroundCancellationTokenSource = new CancellationTokenSource();
        return CancellationTokenSource.CreateLinkedTokenSource(backgroundCancellationTokenSource.Token, EditorToken);
    }

    /// <summary>Makes a background cover the whole page; a picture with other proportions reaches beyond the page's edges.</summary>
    protected void ResizeBackground(UGCElement element)
    {
        var page = ArtBookPage.Size;
        if (element is IResizable resizable)
        {
            resizable.SetSize(new Vector3(page, 0f));
            return;
        }

        var own = element.GetLocalSize();
        if (page.X / own.X > page.Y / own.Y)
            FitByWidth(element, page.X);
        else
            FitByHeight(element, page.Y);
    }

    /// <summary>Loads an element for the page that is shown now. Gives null if that page has been deleted meanwhile.</summary>
    private async Task<UGCElement?> LoadForThisPage(UGCElementModel model, CancellationToken token)
    {
        var returnToPage = RememberPage();
        if (await Viewer.CreateWholeElement(model, token) is not { } element)
            return null;

        if (returnToPage())
            return element;

        Viewer.RemoveElement(element);
        return null;
    }

    private void CoverPage(UGCElement background, UGCElementModel model)
    {
        ResizeBackground(background);
        memoryUsageCalculator.ElementAdded(model);
    }
}
