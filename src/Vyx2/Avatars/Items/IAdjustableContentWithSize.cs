namespace Vyx2.Avatars;

public interface IAdjustableContentWithSize
{
    event Action<IAdjustableContentWithSize>? SizeChanged;

    /// <summary>The size, from -2 to 2. With 0 the part looks as it was drawn.</summary>
    float Size { get; set; }
}
