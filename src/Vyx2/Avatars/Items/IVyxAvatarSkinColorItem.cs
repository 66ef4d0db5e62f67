/*
 * Lets code recognise skin colours by type and read their colour.
 */
namespace Vyx2.Avatars;

public interface IVyxAvatarSkinColorItem : IVyxAvatarItemModel
{
    Color SkinColor { get; }
}
