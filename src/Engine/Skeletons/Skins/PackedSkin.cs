using Engine.Drawing;

namespace Engine.Skeletons;

/// <summary>A skin with a texture and a material of its own. Whoever requests it must dispose it.</summary>
public sealed record PackedSkin(Skin Skin, Material Material, Texture Texture) : IDisposable
{
    public void Dispose()
    {
        Skin.Clear();
        Material.DestroyNow();
        Texture.DestroyNow();
    }
}
