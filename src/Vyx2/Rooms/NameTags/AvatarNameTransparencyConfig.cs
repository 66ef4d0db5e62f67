namespace Vyx2.Rooms;

/// <summary>How a name fades while it covers somebody.</summary>
public sealed class AvatarNameTransparencyConfig : ConfigAsset
{
    public float TweenDuration { get; init; } = 1f;

    public float NameAlphaValue { get; init; } = 0.2f;

    public float OutlineAlphaValue { get; init; } = 0.02f;
}
