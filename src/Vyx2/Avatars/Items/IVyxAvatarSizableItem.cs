/*
 * Joins the item contract with an adjustable size and its event.
 */
namespace Vyx2.Avatars;

public interface IVyxAvatarSizableItem : IVyxAvatarItemModel, IAdjustableContentWithSize;
