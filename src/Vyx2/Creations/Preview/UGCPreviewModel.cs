namespace Vyx2.Creations;

/// <summary>What shows around a creation of one kind that fills the screen, and when.</summary>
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

    /// <summary>Whether the buttons leave by themselves.</summary>
    public bool AutoHideUIAfterAWhile { get; init; }

    /// <summary>Whether the buttons come back when a movie has ended, and stay.</summary>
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
