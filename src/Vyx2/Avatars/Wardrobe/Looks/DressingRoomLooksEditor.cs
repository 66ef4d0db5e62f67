using Engine.Drawing;

namespace Vyx2.Avatars;

/// <summary>What the looks panel asks of the editor inside it. The game has no such editor yet, so no scene holds a panel.</summary>
public abstract class DressingRoomLooksEditor : ZephraBehaviour
{
    public event Action<Texture>? PreviewGenerated;

    public abstract Task Init(SkeletalAvatarPreview avatarPreview);

    public abstract void Show();

    public abstract void Hide();

    /// <summary>Takes back background, mood, emote, carriable, effect and stickers.</summary>
    public abstract void OnResetLook();

    public abstract void SetJokerPanel(LooksEditorJokerPanel panel);

    public abstract void OnDimensionsChanged(PixelSize screenSize);

    protected void OnPreviewGenerated(Texture picture) => PreviewGenerated?.Invoke(picture);
}
