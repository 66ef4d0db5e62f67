namespace Vyx2.Avatars;

/// <summary>The zoom levels and movements of the camera in dressing screens, for each part of the avatar.</summary>
public sealed class AvatarCustomizerCameraConfig : ConfigAsset
{
    public static AvatarCustomizerCameraConfig Instance => ConfigProvider.Instance.AvatarCustomizerCamera;

    /// <summary>The duration of a camera movement in seconds.</summary>
    public float TweenDuration { get; set; } = 0.5f;

    public Curve? FaceAnimationCurve { get; set; }

    public float FaceOrthograpicSize { get; set; } = 0.4f;

    public float HandsOrthograpicSize { get; set; } = 0.38f;

    public Curve? BodyAnimationCurve { get; set; }

    public float BodyOrthograpicSize { get; set; } = 1.03f;

    public Curve? LowerBodyAnimationCurve { get; set; }

    public float LowerBodyOrthograpicSize { get; set; } = 0.6f;
}
