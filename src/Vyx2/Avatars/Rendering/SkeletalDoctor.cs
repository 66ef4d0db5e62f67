using Engine.Skeletons;

namespace Vyx2.Avatars;

public static class SkeletalDoctor
{
    private const string StandardShader = "Skeleton";

    /// <summary>Has the skeletons of a loaded object painted in the usual way, whatever their materials were saved with.</summary>
    public static void FixSkeletalShader(SceneObject loaded)
    {
        foreach (var renderer in loaded.GetAllInChildren<SkeletonRenderer>())
            renderer.SharedMaterial?.Shader = StandardShader;
    }
}
