using Vyx2.Avatars;

namespace Vyx2.Account;

/// <summary>The avatar that a new player dresses. It stands in the corner that the shop leaves free in every shape of the window.</summary>
public sealed class AvatarCreationPreview : SkeletalAvatarPreview
{
    [Authored]
    private PreviewCameraFocusPoints FocusPoints { get; set; } = null!;

    /// <summary>The part of the screen in which it is seen.</summary>
    [Authored]
    private RectTransform Area { get; set; } = null!;

    /// <summary>Whoever is here has no avatar, though the session may still hold the profile of the player before.</summary>
    protected override Task<VyxAvatarModel> GetCurrentUserLook(CancellationToken token) => Task.FromResult(new VyxAvatarModel());

    protected override Task Initialize(CancellationToken token)
    {
        PreviewCameraController.Instance.UpdateReferencePointsForScreen(AvatarCamera, FocusPoints);
        PreviewCameraController.Instance.FocusOnBody(AvatarCamera);
        return base.Initialize(token);
    }

    protected override void OnLateUpdate() => SetupPreviewCamera(Area);
}
