using Engine.Drawing;

namespace Vyx2.Social;

/// <summary>The root of a small scene. Its camera renders the content of the container to a texture.</summary>
public sealed class ProfileSkeletalViewer : Component
{
    private RenderTexture? texture;

    public Camera ProfileCamera { get; set; } = null!;

    public Transform Container { get; set; } = null!;

    public int TextureSize { get; set; } = 768;

    public Camera GetCamera() => ProfileCamera;

    public Transform GetContainer() => Container;

    protected override void OnCreated() => ProfileCamera.Target = texture = new RenderTexture(TextureSize, TextureSize);

    protected override void OnRemoved() => texture?.Destroy();
}
