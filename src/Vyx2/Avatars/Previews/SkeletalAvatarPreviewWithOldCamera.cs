using System.Numerics;

namespace Vyx2.Avatars;

/// <summary>A preview whose avatar stands in the left part of the screen, beside a shop. The player can zoom in on it.</summary>
public sealed class SkeletalAvatarPreviewWithOldCamera : SkeletalAvatarPreview
{
    /// <summary>The new horizontal position of the camera, as a fraction of the width that it originally shows.</summary>
    private const float CameraAt = 0.72f;

    private (Vector3 Position, float Size)? original;

    [Authored]
    private PreviewCameraFocusPoints FocusPoints { get; set; } = null!;

    protected override async Task Initialize(CancellationToken token)
    {
        await InitializeAvatarModel(token);
        SetOrientation();
        SceneObject.AddComponent<AvatarCustomizerCameraController>();
        PreviewCameraController.Instance.FocusOnBody(PreviewCamera!);
        PutCameraBack();
        DispatchInitDone();
    }

    protected override void SetOrientation()
    {
        PutCameraBack();
        var (left, right) = (AvatarCamera.ScreenToWorld(Vector3.Zero).X, AvatarCamera.ScreenToWorld(new Vector3(App.Screen.Size, 0f)).X);
        AvatarCamera.Transform.Position = AvatarCamera.Transform.Position with { X = Maths.Lerp(left, right, CameraAt) };
        PreviewCameraController.Instance.UpdateReferencePointsForScreen(AvatarCamera, FocusPoints);
        Background?.Position = Background.Position with { X = PreviewCamera!.Transform.Position.X };

        // The last camera target was calculated for the old window size, and zooming would jump to it.
        if (IsInitialized)
            PreviewCameraController.Instance.FocusOnBody(PreviewCamera!);
    }

    private void PutCameraBack()
    {
        original ??= (AvatarCamera.Transform.Position, AvatarCamera.OrthographicSize);
        (AvatarCamera.Transform.Position, AvatarCamera.OrthographicSize) = original.Value;
    }
}
