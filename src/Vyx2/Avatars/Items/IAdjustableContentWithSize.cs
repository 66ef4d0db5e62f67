namespace Vyx2.Avatars;

public interface IAdjustableContentWithSize
{
    event Action<IAdjustableContentWithSize>? SizeChanged;

    /// <summary>From -2 to 2; 0 is as it was drawn.</summary>
    float Size { get; set; }
}
