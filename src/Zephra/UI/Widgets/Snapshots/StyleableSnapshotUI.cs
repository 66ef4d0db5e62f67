using Engine.UI;

namespace Zephra.UI;

/// <summary>Shows a picture that has to be loaded, between a styled background and a styled frame.</summary>
public abstract class StyleableSnapshotUI : UIBaseStyleable<AvatarSnapshotStyle>
{
    public RawImage Image => Picture.Image;

    public AspectFitter Fitter => Picture.Fitter;

    public bool Loaded => Picture.IsLoaded;

    protected SnapshotPicture Picture { get; private set; } = null!;

    /// <summary>The rectangle into which the picture is fitted.</summary>
    protected virtual RectTransform PictureArea => RectTransform;

    public override void Generate() => Picture = new SnapshotPicture(PictureArea);

    /// <summary>Removes the picture and cancels the loading of another one.</summary>
    public virtual void Clean() => Picture.Clean();

    public void FitInContainer() => Picture.FitInContainer();

    /// <inheritdoc cref="SnapshotPicture.MoveUvsBaseOnSize"/>
    public void MoveUvsBaseOnSize(int pixelsToBottom, int pixelsToTop) => Picture.MoveUvsBaseOnSize(pixelsToBottom, pixelsToTop);

    protected override void Release()
    {
        Clean();
        base.Release();
    }
}
