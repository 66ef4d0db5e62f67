namespace Vyx2.Rooms;

/// <summary>Settings for how a name tag fades while it covers another avatar.</summary>
public sealed class AvatarNameTransparencyConfig : ConfigAsset
{
    public float TweenDuration { get; init; } = 1f;

    public float NameAlphaValue { get; init; } = 0.2f;

    public float OutlineAlphaValue { get; init; } = 0.02f;
}
