using System.Numerics;

namespace Vyx2.Avatars;

/// <summary>How much one step of a slider moves, scales or turns each part of the face, in both directions.</summary>
public sealed class SkeletalConfig : ConfigAsset
{
    public static SkeletalConfig Instance => App.Resources.Load<SkeletalConfig>("config/SkeletalConfig");

    /// <summary>The asset key of the <see cref="AnimationConfig"/>.</summary>
    public string? AvatarAnimationConfig { get; set; }

    /// <summary>The distance in the units of the drawings. The same applies to the next three properties.</summary>
    public Vector2 EyesSpacingLeftMin { get; set; }

    public Vector2 EyesSpacingLeftMax { get; set; }

    public Vector2 EyesSpacingRightMin { get; set; }

    public Vector2 EyesSpacingRightMax { get; set; }

    public Vector2 EyesSizeMin { get; set; } = Vector2.One;

    public Vector2 EyesSizeMax { get; set; } = Vector2.One;

    public Vector2 NoseSizeMin { get; set; } = Vector2.One;

    public Vector2 NoseSizeMax { get; set; } = Vector2.One;

    public Vector2 MouthSizeMin { get; set; } = Vector2.One;

    public Vector2 MouthSizeMax { get; set; } = Vector2.One;

    /// <summary>The angle in degrees. The same applies to the next three properties.</summary>
    public float EyesAngleLeftMin { get; set; }

    public float EyesAngleLeftMax { get; set; }

    public float EyesAngleRightMin { get; set; }

    public float EyesAngleRightMax { get; set; }
}
