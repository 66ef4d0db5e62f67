using Engine.Drawing;

namespace Vyx2.Quests;

/// <summary>Where one of the two characters of a conversation stands, and the picture that a camera takes of him there.</summary>
public sealed class ConversationDisplayerScript : Component
{
    private RenderTexture? texture;

    /// <summary>In pixels, each way.</summary>
    public int TextureSize { get; set; } = 1024;

    public Transform? AvatarPosition { get; set; }

    public RenderTexture Texture => texture ??= new RenderTexture(TextureSize, TextureSize);

    protected override void Release()
    {
        texture?.Destroy();
        base.Release();
    }
}
