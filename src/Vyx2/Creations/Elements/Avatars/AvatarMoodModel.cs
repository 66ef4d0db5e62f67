/*
 * Gives moods their own type, so that SetMood cannot be handed an emote.
 */
namespace Vyx2.Creations;

public sealed class AvatarMoodModel : AvatarAnimationModel;
