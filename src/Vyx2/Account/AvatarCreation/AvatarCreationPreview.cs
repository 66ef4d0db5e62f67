using Vyx2.Avatars;

namespace Vyx2.Account;

/// <summary>
/// The preview of the avatar that a new player dresses. It fills the space that the shop leaves: beside the shop in a landscape
/// window, above it in a portrait one.
/// </summary>
public sealed class AvatarCreationPreview : SkeletalAvatarPreview
{
    /// <summary>The shop's length along the window's longer side, as a share of the shorter side.</summary>
    private const float ShopLength = 0.976f;
    private const float ShopHeight = 0.778f;

    /// <summary>The avatar's place in the free part of a landscape window, from 0 (left) to 1 (right). The dice needs room at the left.</summary>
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

    /// <summary>Gives an empty look, since the player has no avatar yet. The profile in the session may still be that of the last player.</summary>
    protected override Task<VyxAvatarModel> GetCurrentUserLook(CancellationToken token) => Task.FromResult(new VyxAvatarModel());

    protected override Task Initialize(CancellationToken token)
    {
        PreviewCameraController.Instance.UpdateReferencePointsForScreen(AvatarCamera, FocusPoints);
        PreviewCameraController.Instance.FocusOnBody(AvatarCamera);
        return base.Initialize(token);
    }

    protected override void OnLateUpdate() => (PreviewCamera!.Viewport, PreviewCamera.Depth) = (FreeArea, -1f);
}
