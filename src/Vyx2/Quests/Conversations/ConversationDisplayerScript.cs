using Engine.Drawing;

namespace Vyx2.Quests;

/// <summary>The place where one character of a conversation stands, and the texture into which a camera draws him.</summary>
public sealed class ConversationDisplayerScript : Component
{
    private RenderTexture? texture;

    /// <summary>Width and height of the texture in pixels.</summary>
    public int TextureSize { get; set; } = 1024;

    public Transform? AvatarPosition { get; set; }

    public RenderTexture Texture => texture ??= new RenderTexture(TextureSize, TextureSize);

    protected override void Release()
    {
        texture?.Destroy();
        base.Release();
    }
}
