namespace Vyx2.Avatars;

public interface IAdjustableContentWithAngle
{
    event Action<IAdjustableContentWithAngle>? AngleChanged;

    /// <summary>The angle, from -2 to 2. With 0 the part looks as it was drawn.</summary>
    float Angle { get; set; }
}
