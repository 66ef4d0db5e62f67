using Engine.UI;

namespace Zephra.UI;

/// <summary>Shows a picture that has to be loaded, and a spinner until it is loaded.</summary>
public abstract class BaseSnapshotUI : UIBase
{
    public RawImage Image => Picture.Image;

    public AspectFitter Fitter => Picture.Fitter;

    public SpinnerUI Spinner { get; private set; } = null!;

    public bool Loaded => Picture.IsLoaded;

    protected SnapshotPicture Picture { get; private set; } = null!;

    public override void Generate()
    {
        Picture = new SnapshotPicture(RectTransform);
        Spinner = Transform.AddSpinner();
    }

    /// <summary>Removes the picture and cancels the loading of another one.</summary>
    public virtual void Clean()
    {
        Picture?.Clean();
        if (Spinner.IsAlive())
            Spinner.Visible = false;
    }

    public void FitInContainer() => Picture.FitInContainer();

    public void SetAspectRatio() => Picture.FitInContainer();

    /// <inheritdoc cref="SnapshotPicture.MoveUvsBaseOnSize"/>
    public void MoveUvsBaseOnSize(int pixelsToBottom, int pixelsToTop) => Picture.MoveUvsBaseOnSize(pixelsToBottom, pixelsToTop);

    protected override void Release()
    {
        // In a template, the element has no picture until it first shows something.
        if (Picture is not null)
            Clean();
        base.Release();
    }
}
