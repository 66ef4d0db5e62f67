namespace Vyx2.Avatars;

public interface IAdjustableContentWithAngle
{
    event Action<IAdjustableContentWithAngle>? AngleChanged;

    /// <summary>From -2 to 2; 0 is as it was drawn.</summary>
    float Angle { get; set; }
}
