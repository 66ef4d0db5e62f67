namespace Vyx2.Avatars;

public interface IAdjustableContentWithSpacing
{
    event Action<IAdjustableContentWithSpacing>? SpacingChanged;

    /// <summary>The distance, from -2 to 2. With 0 the part looks as it was drawn.</summary>
    float Spacing { get; set; }
}
