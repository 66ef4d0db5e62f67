namespace Vyx2.Avatars;

/// <summary>How near the camera of a dressing screen comes to each part of the avatar, and how it gets there.</summary>
public sealed class AvatarCustomizerCameraConfig : ConfigAsset
{
    public static AvatarCustomizerCameraConfig Instance => ConfigProvider.Instance.AvatarCustomizerCamera;

    /// <summary>Seconds.</summary>
    public float TweenDuration { get; set; } = 0.5f;

    public Curve? FaceAnimationCurve { get; set; }

    public float FaceOrthograpicSize { get; set; } = 0.4f;

    public float HandsOrthograpicSize { get; set; } = 0.38f;

    public Curve? BodyAnimationCurve { get; set; }

    public float BodyOrthograpicSize { get; set; } = 1.03f;

    public Curve? LowerBodyAnimationCurve { get; set; }

    public float LowerBodyOrthograpicSize { get; set; } = 0.6f;
}
