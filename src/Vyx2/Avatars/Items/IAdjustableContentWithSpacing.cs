namespace Vyx2.Avatars;

public interface IAdjustableContentWithSpacing
{
    event Action<IAdjustableContentWithSpacing>? SpacingChanged;

    /// <summary>From -2 to 2; 0 is as it was drawn.</summary>
    float Spacing { get; set; }
}
