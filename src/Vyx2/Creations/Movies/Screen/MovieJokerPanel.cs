namespace Vyx2.Creations;

/// <summary>The panel of the selected element of a movie. Nobody appears in it twice by copying.</summary>
public sealed class MovieJokerPanel : ArtbookJokerPanel
{
    protected override void SetupCloneButton()
    {
        base.SetupCloneButton();
        if (TargetUgcType == UGCElementType.Avatar)
            CloneButton?.SetEnabled(false);
    }
}
