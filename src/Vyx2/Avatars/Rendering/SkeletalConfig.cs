using System.Numerics;

namespace Vyx2.Avatars;

/// <summary>What one step of a slider does to the face, to either side.</summary>
public sealed class SkeletalConfig : ConfigAsset
{
    public static SkeletalConfig Instance => App.Resources.Load<SkeletalConfig>("config/SkeletalConfig");

    /// <summary>The key of the <see cref="AnimationConfig"/>.</summary>
    public string? AvatarAnimationConfig { get; set; }

    /// <summary>In the units of the drawings, as are the next three.</summary>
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

    /// <summary>Degrees, as are the next three.</summary>
    public float EyesAngleLeftMin { get; set; }

    public float EyesAngleLeftMax { get; set; }

    public float EyesAngleRightMin { get; set; }

    public float EyesAngleRightMax { get; set; }
}
