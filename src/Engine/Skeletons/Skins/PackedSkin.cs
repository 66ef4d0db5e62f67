using Engine.Drawing;

namespace Engine.Skeletons;

/// <summary>A skin with one texture and one material of its own, which whoever asked for it disposes.</summary>
public sealed record PackedSkin(Skin Skin, Material Material, Texture Texture) : IDisposable
{
    public void Dispose()
    {
        Skin.Clear();
        Material.DestroyNow();
        Texture.DestroyNow();
    }
}
