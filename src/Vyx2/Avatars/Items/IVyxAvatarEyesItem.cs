/*
 * Combines size, spacing and angle, the three adjustments for eyes.
 */
namespace Vyx2.Avatars;

public interface IVyxAvatarEyesItem : IVyxAvatarSizableItem, IAdjustableContentWithSpacing, IAdjustableContentWithAngle;
