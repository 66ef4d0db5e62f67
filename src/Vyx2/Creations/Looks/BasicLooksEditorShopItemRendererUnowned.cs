using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>The cell of a mood, a background or another thing around an avatar that is for sale.</summary>
public class BasicLooksEditorShopItemRendererUnowned : UnownedShopItemRenderer
{
    public BasicLooksEditorShopItemRendererUnowned() => AddToAvatar = false;
}
