namespace Vyx2.Creations;

/// <summary>The rules for the buttons and texts around a creation in the preview. Each kind of creation has its own.</summary>
public sealed class UGCPreviewModel : ConfigAsset
{
    public enum Mode
    {
        FullScreenWithUI = 0,
        FullScreenWitoutUI = 1,
        WindowedWithUI = 2,
        WindowedWithoutUI = 3,
    }

    public bool StartInFullScreen { get; init; }

    public bool StartWithVisibleUI { get; init; } = true;

    /// <summary>Whether the buttons are hidden after a while.</summary>
    public bool AutoHideUIAfterAWhile { get; init; }

    /// <summary>Whether the buttons are shown again when a movie has ended, and then stay.</summary>
    public bool ShowUIWhenEnded { get; init; }

    public UGCPreviewUIElementModel AvatarInfo { get; init; } = new();

    public UGCPreviewUIElementModel CloseBtn { get; init; } = new();

    public UGCPreviewUIElementModel CommentsBtn { get; init; } = new();

    public UGCPreviewUIElementModel DeleteBtn { get; init; } = new();

    public UGCPreviewUIElementModel EditBtn { get; init; } = new();

    public UGCPreviewUIElementModel ReportBtn { get; init; } = new();

    public UGCPreviewUIElementModel EnterFullScreenBtn { get; init; } = new();

    public UGCPreviewUIElementModel ExitFullScreenBtn { get; init; } = new();

    public UGCPreviewUIElementModel NextBtn { get; init; } = new();

    public UGCPreviewUIElementModel PreviousBtn { get; init; } = new();

    public UGCPreviewUIElementModel GenericMuteButton { get; init; } = new();

    public UGCPreviewUIElementModel MovieControls { get; init; } = new();

    public UGCPreviewUIElementModel LoveItButton { get; init; } = new();

    public UGCPreviewUIElementModel BottomRightContainer { get; init; } = new();

    public UGCPreviewUIElementModel Fade { get; init; } = new();

    public UGCPreviewUIElementModel PrivacyButtonContainer { get; init; } = new();

    public UGCPreviewUIElementModel SubmittedToCompetitionContainer { get; init; } = new();
}
