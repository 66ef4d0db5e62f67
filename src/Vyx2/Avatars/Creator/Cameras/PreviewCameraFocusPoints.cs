namespace Vyx2.Avatars;

/// <summary>The places on an avatar that a camera can look at.</summary>
public sealed class PreviewCameraFocusPoints : ZephraBehaviour
{
    public Transform FullBody { get; set; } = null!;

    public Transform Hair { get; set; } = null!;

    public Transform Face { get; set; } = null!;

    public Transform Hands { get; set; } = null!;

    public Transform Feet { get; set; } = null!;
}
