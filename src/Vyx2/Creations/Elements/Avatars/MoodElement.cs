/*
 * Gives moods their own element type, which has no visible extent.
 */
namespace Vyx2.Creations;

public sealed class MoodElement : PoseElement;
