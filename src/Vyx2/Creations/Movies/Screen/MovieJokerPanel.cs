namespace Vyx2.Creations;

/// <summary>The panel with the buttons for the selected element of a movie. Avatars cannot be copied here.</summary>
public sealed class MovieJokerPanel : ArtbookJokerPanel
{
    protected override void SetupCloneButton()
    {
        base.SetupCloneButton();
        if (TargetUgcType == UGCElementType.Avatar)
            CloneButton?.SetEnabled(false);
    }
}
