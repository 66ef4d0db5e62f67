/*
 * Gives emotes their own element type, which shows nothing when its model changes.
 */
namespace Vyx2.Creations;

public sealed class EmoteElement : PoseElement;
