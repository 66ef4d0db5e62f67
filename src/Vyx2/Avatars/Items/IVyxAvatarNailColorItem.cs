/*
 * Lets code read a nail colour without knowing the item's class.
 */
namespace Vyx2.Avatars;

public interface IVyxAvatarNailColorItem : IVyxAvatarItemModel
{
    Color NailColor { get; }
}
