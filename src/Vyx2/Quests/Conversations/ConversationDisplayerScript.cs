using Engine.Drawing;

namespace Vyx2.Quests;

/// <summary>Where one of the two avatars of a conversation stands, and what shows it.</summary>
public sealed class ConversationDisplayerScript : Component
{
    public RenderTexture? Texture { get; set; }

    public Transform? AvatarPosition { get; set; }

    public MeshRenderer? CameraFeedMesh { get; set; }
}
