using Vyx2.Avatars;

namespace Vyx2.Account;

/// <summary>The avatar that a new player dresses. It stands where the shop leaves room: beside it in a wide window, above it in a high one.</summary>
public sealed class AvatarCreationPreview : SkeletalAvatarPreview
{
    /// <summary>How much of the longer side the shop takes, as a part of the shorter one.</summary>
    private const float ShopLength = 0.976f;
    private const float ShopHeight = 0.778f;

    /// <summary>Where the avatar stands in the rest of a wide window; the dice is at the left.</summary>
    private const float AvatarAt = 0.636f;

    [Authored]
    private PreviewCameraFocusPoints FocusPoints { get; set; } = null!;

    private static Rect FreeArea
    {
        get
        {
            var size = App.Screen.Size;
            var shorter = SquareWindowFitter.ScaleFor(size) * MathF.Min(size.X, size.Y) / MathF.Max(size.X, size.Y);
            if (size.Y > size.X)
                return Rect.FromEdges(0f, ShopHeight * shorter, 1f, 1f);

            var middle = AvatarAt * (1f - ShopLength * shorter);
            return new Rect(0f, 0f, 2f * middle, 1f);
        }
    }

    /// <summary>Whoever is here has no avatar, though the session may still hold the profile of the player before.</summary>
    protected override Task<VyxAvatarModel> GetCurrentUserLook(CancellationToken token) => Task.FromResult(new VyxAvatarModel());

    protected override Task Initialize(CancellationToken token)
    {
        PreviewCameraController.Instance.UpdateReferencePointsForScreen(AvatarCamera, FocusPoints);
        PreviewCameraController.Instance.FocusOnBody(AvatarCamera);
        return base.Initialize(token);
    }

    protected override void OnLateUpdate() => (PreviewCamera!.Viewport, PreviewCamera.Depth) = (FreeArea, -1f);
}
