using Engine.UI;

namespace Zephra.UI;

/// <summary>Shows a picture that has to be fetched, and a spinner until it is there.</summary>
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

    /// <summary>Forgets the picture, and one that is on its way.</summary>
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
        // One that stands in a template is only generated when it first shows something.
        if (Picture is not null)
            Clean();
        base.Release();
    }
}
