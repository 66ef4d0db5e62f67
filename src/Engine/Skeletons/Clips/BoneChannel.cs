/*
 * Selects the bone property that BoneTimeline writes; X and Y are offsets.
 */
namespace Engine.Skeletons;

public enum BoneChannel
{
    Rotation = 0,
    X = 1,
    Y = 2,
    ScaleX = 3,
    ScaleY = 4,
}
